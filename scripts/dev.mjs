// Starts the sandbox, and the app with live reload. `node scripts/dev.mjs ios` builds for a phone in the local network
// instead.
import { createServer } from 'node:net'
import { networkInterfaces } from 'node:os'
import { findAndroidSdk, missingPhoneTool } from './lib/phoneTools.mjs'
import { install } from './lib/prepare.mjs'
import { tool } from './lib/run.mjs'

const commands = { web: ['start', '--web'], ios: ['run:ios'], android: ['run:android'] }
const target = process.argv[2] ?? 'web'
const command = commands[target]
if (!command) throw new Error(`Unknown target ${target}: web, ios or android`)

const missing = missingPhoneTool(target)
if (missing) {
  console.error(missing)
  process.exit(1)
}

const lanAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find(address => address?.family === 'IPv4' && !address.internal)?.address ?? 'localhost'

const isFree = port =>
  new Promise(resolve => {
    const probe = createServer()
    probe.once('error', () => resolve(false))
    probe.listen(port, () => probe.close(() => resolve(true)))
  })

await install()
// The sandbox's address is built into the app, so its port must be known before the build.
let port = Number(process.env.PORT) || 8080
while (!(await isFree(port))) port += 1
const origin = `http://${target === 'web' ? 'localhost' : lanAddress()}:${port}`
console.log(`The app talks to the sandbox at ${origin}`)
if (target !== 'web') {
  // A native project from an earlier build may have outdated settings.
  const generated = await tool(['expo', 'prebuild', '--platform', target, '--no-install'], {
    env: { SANDBOX_ORIGIN: origin },
  })
  if (generated.code !== 0) process.exit(generated.code)
}
const { code } = await Promise.race([
  tool(['tsx', 'watch', 'sandbox/main.ts'], { env: { PORT: String(port) } }),
  // With `CI` set, the bundler wouldn't watch the sources. Gradle needs the path of the SDK.
  tool(['expo', ...command], {
    env: { SANDBOX_ORIGIN: origin, CI: 'false', ANDROID_HOME: findAndroidSdk() },
  }),
])
process.exit(code)
