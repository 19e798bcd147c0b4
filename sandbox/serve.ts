import type { AddressInfo } from 'node:net'
import { createAdaptorServer, type HttpBindings } from '@hono/node-server'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import type { SandboxServer } from './app'
import { ConnectionLost } from './control/faults'

const MAX_PORTS = 20

/** Starts a server on this port, or on one of the next ports if it is taken. Port 0 means any free port. */
export function serve(sandbox: SandboxServer, firstPort: number, log: (line: string) => void = console.log) {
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

  return new Promise<{ address: string; close(): void }>((resolve, reject) => {
    let port = firstPort
    server.on('error', (error: NodeJS.ErrnoException) => {
      if (error.code !== 'EADDRINUSE' || port - firstPort >= MAX_PORTS) return reject(error)
      log(`Port ${port} is taken, trying ${port + 1}.`)
      port += 1
      server.listen(port)
    })
    server.on('listening', () => {
      const address = `http://localhost:${(server.address() as AddressInfo).port}`
      resolve({ address, close: () => server.close() })
    })
    server.listen(port)
  })
}
