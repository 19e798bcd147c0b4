import { rmSync, writeFileSync } from 'node:fs'
import { createSandbox, SEEDS } from './app'
import { PRESET_PIN } from './control/presets'
import { ADDRESS_FILE, STATE_FILE } from './files'
import { serve } from './serve'

const sandbox = createSandbox({ stateFile: STATE_FILE })

function greet(address: string) {
  writeFileSync(ADDRESS_FILE, address)
  const seeded = sandbox.state.accounts.find(({ email }) => email === SEEDS.complete)
  console.log(`
Zorvi is at ${address}

  Log in with ${SEEDS.new} (a fresh account) or ${SEEDS.complete} (has everything), PIN ${PRESET_PIN}.
  Backup password of the second one's wallet: ${seeded?.signer.backup?.password}
  Or sign up with any e-mail address. Every one-time code is 123456; mails and SMS are printed here.
`)
}

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    sandbox.close()
    rmSync(ADDRESS_FILE, { force: true })
    process.exit(0)
  })
}

serve(sandbox, Number(process.env.PORT) || 8080).then(({ address }) => greet(address))
