import { once } from 'node:events'
import { createServer, request, type RequestListener, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, expect, test } from 'vitest'
import { createDevServer } from './lib/devServer.mjs'

const servers: Server[] = []

async function listen(server: Server, port = 0) {
  servers.push(server)
  await once(server.listen(port), 'listening')
  return (server.address() as AddressInfo).port
}

/** Responds with its name, the path and the body. */
const echo =
  (name: string): RequestListener =>
  async (received, response) => {
    let body = ''
    for await (const part of received) body += part
    if (received.url === '/broken') response.destroy()
    else response.end(`${name} ${received.url} ${body}`)
  }

async function start() {
  const bundlerServer = createServer(echo('bundler'))
  const bundler = await listen(bundlerServer)
  const sandbox = await listen(createServer(echo('sandbox')))
  const port = await listen(createDevServer({ bundler, sandbox }))
  return { bundlerServer, sandbox, port, address: `http://localhost:${port}` }
}

afterEach(() => {
  for (const server of servers.splice(0)) {
    server.close()
    server.closeAllConnections()
  }
})

test('loads code and pictures from the bundler, pages and data from the sandbox', async () => {
  const { address } = await start()
  const bundled = [
    '/index.ts.bundle?platform=web',
    '/src/app/Main.map?a=1',
    '/assets/?unstable_path=a.png',
    '/symbolicate',
  ]
  const others = ['/', '/goToRoute?routeName=About', '/api/assets/v1', '/mail/1', '/web/a?next=x.bundle']
  for (const path of bundled) {
    expect(await fetch(address + path).then(response => response.text())).toBe(`bundler ${path} `)
  }
  for (const path of others) {
    expect(await fetch(address + path).then(response => response.text())).toBe(`sandbox ${path} `)
  }
  await expect(fetch(`${address}/broken`)).rejects.toThrow()
})

test('keeps a request until the sandbox has restarted', async () => {
  const { address, sandbox } = await start()
  servers[1]!.close()
  servers[1]!.closeAllConnections()
  const response = fetch(`${address}/api/pay`, { method: 'POST', body: '100' })
  await new Promise(resolve => setTimeout(resolve, 300))
  await listen(createServer(echo('restarted')), sandbox)
  expect(await (await response).text()).toBe('restarted /api/pay 100')
})

test('connects the websockets of live reload to the bundler', async () => {
  const { bundlerServer, port } = await start()
  bundlerServer.on('upgrade', ({ url, headers }, socket) => {
    socket.write(
      `HTTP/1.1 101 Switching Protocols\r\nConnection: Upgrade\r\nUpgrade: ${headers.upgrade}\r\n\r\n`,
    )
    socket.on('data', data => socket.write(`${url} ${data}`))
  })
  const browser = request({
    port,
    path: '/hot',
    headers: { Connection: 'Upgrade', Upgrade: 'websocket' },
  }).end()
  const [, socket] = await once(browser, 'upgrade')
  socket.write('hello')
  expect(String((await once(socket, 'data'))[0])).toBe('/hot hello')
  socket.destroy()
})
