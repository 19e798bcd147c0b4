import { mkdtempSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { expect, test } from 'vitest'
import { findSandbox } from './lib/runningSandbox.mjs'

test('finds a running sandbox, and none that has crashed', async () => {
  const addressFile = path.join(mkdtempSync(path.join(tmpdir(), 'clone-')), 'address')
  expect(await findSandbox(addressFile)).toBeUndefined()

  let body = '{}'
  const server = createServer((_, response) => response.end(body))
  await new Promise<void>(resolve => server.listen(0, resolve))
  const address = `http://localhost:${(server.address() as AddressInfo).port}`
  writeFileSync(addressFile, `${address} ${process.pid}`)
  expect(await findSandbox(addressFile)).toBe(address)

  // Another program has taken the port of a process that no longer exists.
  writeFileSync(addressFile, `${address} ${2 ** 30}`)
  expect(await findSandbox(addressFile)).toBeUndefined()

  // Other programs have the port and the process ID.
  writeFileSync(addressFile, `${address} ${process.pid}`)
  body = '<h1>Another app</h1>'
  expect(await findSandbox(addressFile)).toBeUndefined()

  // Another program has only the process ID.
  await new Promise(resolve => {
    server.close(resolve)
    server.closeAllConnections()
  })
  expect(await findSandbox(addressFile)).toBeUndefined()
})
