import { createAdaptorServer, type HttpBindings } from '@hono/node-server'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { writeFileSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { createSandbox, SEEDS } from './app'
import { ConnectionLost } from './control/faults'
import { PRESET_PIN } from './control/presets'
import { ADDRESS_FILE, STATE_FILE } from './files'

const FIRST_PORT = Number(process.env.PORT) || 8080
const MOST_PORTS = 20

const sandbox = createSandbox({ stateFile: STATE_FILE })

const server = createAdaptorServer({
  async fetch(request: Request, env: unknown) {
    try {
      return await sandbox.fetch(request)
    } catch (error) {
      if (!(error instanceof ConnectionLost)) throw error
      ;(env as HttpBindings).outgoing.destroy()
      return RESPONSE_ALREADY_SENT
    }
  },
})

function greet() {
  const { port } = server.address() as AddressInfo
  const address = `http://localhost:${port}`
  writeFileSync(ADDRESS_FILE, address)
  const { signer } = sandbox.state.accounts.find(({ email }) => email === SEEDS.complete) ?? {}
  console.log(`
Zorvi is at ${address}

  Log in with ${SEEDS.new} (a fresh account) or ${SEEDS.complete} (has everything), PIN ${PRESET_PIN}.
  Backup password of the second one's wallet: ${signer?.backup?.password}
  Or sign up with any e-mail address. Every one-time code is 123456; mails and SMS are printed here.
`)
}

let port = FIRST_PORT
server.on('listening', greet)
server.on('error', (error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE' || port - FIRST_PORT >= MOST_PORTS) throw error
  console.log(`Port ${port} is taken, trying ${port + 1}.`)
  port += 1
  server.listen(port)
})

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    sandbox.close()
    process.exit(0)
  })
}

server.listen(port)
