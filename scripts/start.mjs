// Starts the app from a fresh clone: installs, builds and serves it with the sandbox. Needs only Node.js.
import { buildWeb, install } from './lib/prepare.mjs'
import { tool } from './lib/run.mjs'
import { refuseSecondSandbox } from './lib/runningSandbox.mjs'

await refuseSecondSandbox()
await install()
const built = await buildWeb()
if (built.code !== 0) process.exit(built.code)
const served = await tool(['tsx', 'sandbox/main.ts'])
process.exit(served.code)
