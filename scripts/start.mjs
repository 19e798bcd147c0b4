// Everything from a fresh clone to a running app: needs only Node.
import { buildWeb, install } from './lib/prepare.mjs'
import { tool } from './lib/run.mjs'

await install()
const built = await buildWeb()
if (built.code !== 0) process.exit(built.code)
const served = await tool(['tsx', 'sandbox/main.ts'])
process.exit(served.code)
