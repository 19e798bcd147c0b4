import { readFileSync } from 'node:fs'

const { engines } = JSON.parse(readFileSync(new URL('../../package.json', import.meta.url), 'utf8'))
const needed = engines.node.replace('>=', '')

// With an older Node.js the libraries fail with errors that don't name the cause.
if (process.versions.node.localeCompare(needed, 'en', { numeric: true }) < 0) {
  console.error(`This needs Node ${needed} or newer; here runs ${process.versions.node}.`)
  process.exit(1)
}
