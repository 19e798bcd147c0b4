import { rmSync, writeFileSync } from 'node:fs'
import { ADDRESS_FILE, refuseSecondSandbox } from '../scripts/lib/runningSandbox.mjs'
import { createSandbox, SEEDS } from './app'
import { PRESET_PIN } from './control/presets'
import { STATE_FILE } from './core/stateFile'
import { firstBundle } from './outside/liveReload'
import { serve } from './serve'

/** `npm run dev` sets these two: the address that it shows instead of the sandbox's own, and the bundler's. */
const { SHOWN_ADDRESS, BUNDLER_ADDRESS, PORT } = process.env

async function start() {
  await refuseSecondSandbox()
  const sandbox = createSandbox({ stateFile: STATE_FILE, bundler: BUNDLER_ADDRESS })
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
    process.on(signal, () => {
      sandbox.close()
      rmSync(ADDRESS_FILE, { force: true })
      process.exit(0)
    })
  }

  const served = await serve(sandbox, Number(PORT) || 8080)
  const address = SHOWN_ADDRESS ?? served.address
  writeFileSync(ADDRESS_FILE, `${address} ${process.pid}`)
  if (BUNDLER_ADDRESS) await firstBundle(BUNDLER_ADDRESS)
  console.log(`
Zorvi is at ${address}

  Log in with ${SEEDS.new} (a fresh account) or ${SEEDS.complete} (has everything), PIN ${PRESET_PIN}.
  Backup password of the second one's wallet: ${sandbox.backupPassword()}
  Or sign up with any e-mail address. Every one-time code is 123456; mails and SMS are printed here.
`)
}

void start()
