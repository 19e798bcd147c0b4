import { randomBytes } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import path from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import vm from 'node:vm'
import { readExpoLibraries, readSpecs } from './specs.mjs'

const require = createRequire(import.meta.url)

/**
 * Runs the bundle in a realm of its own, which has no more than the engine of a phone. `ask` answers its
 * requests, and `onError` hears of everything that it throws.
 */
export function startPhone({ system, bundle, ask, onError }) {
  const context = vm.createContext()
  const realm = vm.runInContext('globalThis', context)
  let isRunning = true
  let lastChange = Date.now()
  let openRequests = 0

  const whileRunning =
    run =>
    (...given) =>
      isRunning ? run(...given) : undefined

  async function request({ method, url, headers, body }, onAnswer) {
    openRequests++
    try {
      const answer = await ask(new Request(url, { method, headers: JSON.parse(headers), body }))
      const answered = JSON.stringify(Object.fromEntries(answer.headers))
      whileRunning(onAnswer)(answer.status, answered, await answer.text())
    } finally {
      openRequests--
    }
  }

  // Records go over as text: what the app gets has to be made of its own realm's objects.
  const host = {
    system,
    specs: JSON.stringify(readSpecs(system)),
    expoLibraries: JSON.stringify(readExpoLibraries(system)),
    config: JSON.stringify(require('../../app.config.js')),
    // Numbers, as on phones.
    setTimeout: (run, ...rest) => Number(setTimeout(whileRunning(run), ...rest)),
    setInterval: (run, ...rest) => Number(setInterval(whileRunning(run), ...rest)),
    clearTimeout,
    clearInterval,
    atob,
    btoa,
    bytesOf: text => Buffer.from(text),
    randomBytes: count => randomBytes(count).toString('base64'),
    request,
    onError: whileRunning(onError),
    onChange: () => (lastChange = Date.now()),
  }

  /** Loads a file into the app's realm, as Node loads one into its own. */
  function load(name) {
    const file = new URL(`native/${name}.js`, import.meta.url)
    const module = { exports: {} }
    const options = { filename: file.pathname, parsingContext: context }
    vm.compileFunction(readFileSync(file, 'utf8'), ['module'], options)(module)
    return module.exports
  }

  const callable = {}
  realm.RN$registerCallableModule = (name, make) => (callable[name] = make)
  const emit = (...event) => callable.RCTDeviceEventEmitter().emit(...event)

  load('engine')(realm, host)
  const screen = load('renderer')(realm, host)
  load('modules')(realm, host, load('answers')(realm, host, emit))
  new vm.Script(readFileSync(bundle, 'utf8'), { filename: path.basename(bundle) }).runInContext(context)
  callable.AppRegistry().runApplication('zorviApp', { rootTag: 1, initialProps: {}, fabric: true })

  return {
    ...screen,
    openLink: url => emit('url', { url }),
    /** Waits until nothing is asked and nothing changes. Some pages never come to rest. */
    async settle(longest = 1500, calm = 100) {
      const end = Date.now() + longest
      lastChange = Date.now()
      while (Date.now() < end && (openRequests > 0 || Date.now() - lastChange < calm)) await sleep(20)
    },
    stop: () => (isRunning = false),
  }
}
