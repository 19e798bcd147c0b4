import { once } from 'node:events'
import { createServer, request as send } from 'node:http'
import { connect } from 'node:net'
import { pipeline } from 'node:stream'
import { setTimeout as sleep } from 'node:timers/promises'

/** Bundles, source maps and pictures, and what the error overlay in the browser requests. */
const FROM_BUNDLER = /^[^?]*\.(bundle|map)(\?|$)|^\/(assets|_expo|symbolicate|open-stack-frame)\b/

const RESTART_TAKES = 10_000

/** Connects to a server on this machine. The sandbox restarts after every change of its code, so this waits for it. */
async function reach(port) {
  const deadline = Date.now() + RESTART_TAKES
  for (;;) {
    const socket = connect(port, 'localhost')
    try {
      await once(socket, 'connect')
      return socket
    } catch (error) {
      if (Date.now() > deadline) throw error
      await sleep(100)
    }
  }
}

/**
 * One address for the bundler and the sandbox, which have a port each. Bundles and the websockets of live reload come
 * from the bundler, everything else from the sandbox. It keeps running while the sandbox restarts, so live reload stays
 * connected.
 */
export function createDevServer({ bundler, sandbox }) {
  const server = createServer(async (request, response) => {
    const { method, url, headers } = request
    try {
      const socket = await reach(FROM_BUNDLER.test(url) ? bundler : sandbox)
      const options = { method, path: url, headers, createConnection: () => socket }
      const passed = send(options, received => {
        response.writeHead(received.statusCode, received.headers)
        pipeline(received, response, () => {})
      })
      // The sandbox breaks some connections on purpose, and browsers cancel requests. The other side must notice both.
      passed.on('error', () => response.destroy())
      response.on('close', () => passed.destroy())
      request.pipe(passed)
    } catch {
      response.writeHead(502, { 'Content-Type': 'text/plain' })
      response.end('The sandbox is not running. The terminal of "npm run dev" says why.')
    }
  })

  server.on('upgrade', async (request, browser, head) => {
    browser.on('error', () => browser.destroy())
    try {
      const socket = await reach(bundler)
      const { method, url, rawHeaders } = request
      const lines = rawHeaders.map((text, index) => (index % 2 ? `${text}\r\n` : `${text}: `))
      socket.write(`${method} ${url} HTTP/1.1\r\n${lines.join('')}\r\n`)
      socket.write(head)
      pipeline(browser, socket, browser, () => {})
    } catch {
      browser.destroy()
    }
  })
  return server
}
