import { existsSync, readFileSync, rmSync } from 'node:fs'
import { ADDRESS_FILE, STATE_FILE } from './files'

/** Deletes every account. A running sandbox has to be reset too, otherwise it would save its old state again. */
async function reset() {
  rmSync(STATE_FILE, { force: true })
  if (!existsSync(ADDRESS_FILE)) return
  const address = readFileSync(ADDRESS_FILE, 'utf8')
  await fetch(`${address}/sandbox/reset`, { method: 'POST' }).catch(() => undefined)
}

void reset().then(() => console.log('The sandbox was reset.'))
