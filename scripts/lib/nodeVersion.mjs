import { readFileSync } from 'node:fs'

const { engines } = JSON.parse(readFileSync(new URL('../../package.json', import.meta.url), 'utf8'))
const current = process.versions.node

/** For a range such as "^20.19.4" or ">=25.0.0". The library for ranges may not be installed yet. */
function includesCurrent(range) {
  const lowest = range.replace(/^\D+/, '')
  const isNewEnough = current.localeCompare(lowest, 'en', { numeric: true }) >= 0
  return isNewEnough && (range.startsWith('>=') || parseInt(current) === parseInt(lowest))
}

// With another Node.js the libraries fail with errors that don't name the cause.
if (!engines.node.split(' || ').some(includesCurrent)) {
  console.error(`This needs Node ${engines.node}; here runs ${current}.`)
  process.exit(1)
}
