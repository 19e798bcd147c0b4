import { randomBytes } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import path from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import vm from 'node:vm'
import { readExpoLibraries, readSpecs } from './specs.mjs'

const require = createRequire(import.meta.url)

/**
 * Runs the bundle in a realm of its own, with the features of a phone's engine only. `fetch` responds to its requests;
 * `onError` receives every error that it throws.
 */
export function startPhone({ system, bundle, fetch, onError }) {
  const context = vm.createContext()
  const realm = vm.runInContext('globalThis', context)
  let isRunning = true
  let lastChange = Date.now()
  let openRequests = 0

  const whileRunning =
    run =>
    (...given) =>
      isRunning ? run(...given) : undefined

  async function request({ method, url, headers, body }, onResponse) {
    openRequests++
    try {
      const response = await fetch(new Request(url, { method, headers: JSON.parse(headers), body }))
      const responseHeaders = JSON.stringify(Object.fromEntries(response.headers))
      whileRunning(onResponse)(response.status, responseHeaders, await response.text())
    } finally {
      openRequests--
    }
  }

  // Objects are passed as JSON, because the app must get objects of its own realm.
  const host = {
    system,
    specs: JSON.stringify(readSpecs(system)),
    expoLibraries: JSON.stringify(readExpoLibraries(system)),
    config: JSON.stringify(require('../../app.config.js')),
    // Node's timers are objects, but phones return numbers.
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

  /** Loads a CommonJS file into the app's realm. */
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
    /** Waits until no request is in flight and the screen stops changing. The limit is for pages that always change. */
    async settle(longest = 1500, calm = 100) {
      const end = Date.now() + longest
      lastChange = Date.now()
      while (Date.now() < end && (openRequests > 0 || Date.now() - lastChange < calm)) await sleep(20)
    },
    stop: () => (isRunning = false),
  }
}
