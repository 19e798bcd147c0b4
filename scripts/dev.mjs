// The fast loop: the sandbox, and the app with live reload. `node scripts/dev.mjs ios` builds for a phone
// in the local network instead.
import { networkInterfaces } from 'node:os'
import { install } from './lib/prepare.mjs'
import { npx } from './lib/run.mjs'

const target = process.argv[2] ?? 'web'
const port = process.env.PORT ?? '8080'

const lanAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find(address => address?.family === 'IPv4' && !address.internal)?.address ?? 'localhost'

const origin = `http://${target === 'web' ? 'localhost' : lanAddress()}:${port}`
const commands = { web: ['start', '--web'], ios: ['run:ios'], android: ['run:android'] }
const command = commands[target]
if (!command) throw new Error(`Unknown target ${target}: web, ios or android`)

await install()
console.log(`The app talks to the sandbox at ${origin}`)
await Promise.race([
  npx(['tsx', 'watch', 'sandbox/main.ts'], { env: { PORT: port } }),
  // Without CI, so that the bundler watches the sources.
  npx(['expo', ...command], { env: { SANDBOX_ORIGIN: origin, CI: '' } }),
])
process.exit()
