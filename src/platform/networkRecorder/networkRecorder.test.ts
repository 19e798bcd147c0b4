import { expect, test, vi } from 'vitest'
import type { NetworkEntry } from './contract'
import { networkRecorder } from '.'

const withoutPin = (entry: NetworkEntry): NetworkEntry => ({
  ...entry,
  requestBody: entry.requestBody?.replace(/"pin":"\d+"/, '"pin":"***"'),
})

class PhoneRequest extends EventTarget {
  status = 0
  responseType = ''
  responseText = ''
  open(_method: string, _url: string) {}
  setRequestHeader(_name: string, _value: string) {}
  getAllResponseHeaders = () => 'content-type: application/json\r\nx-two-factor-type: EMAIL\r\n'
  send(body?: string | null) {
    queueMicrotask(() => {
      if (body !== 'lost') Object.assign(this, { status: 403, responseText: '{"error":{}}' })
      this.dispatchEvent(new Event('loadend'))
    })
  }
}

function post(url: string, body: string) {
  const request = new XMLHttpRequest()
  request.open('post', url)
  request.setRequestHeader('platform', 'ios')
  const done = new Promise(resolve => request.addEventListener('loadend', resolve))
  request.send(body)
  return done
}

test('records every request once, with its response and without its secrets', async () => {
  vi.stubGlobal('XMLHttpRequest', PhoneRequest)
  vi.stubGlobal(
    'fetch',
    async () => new Response('{"ip":"203.0.113.7"}', { headers: { 'content-type': 'application/json' } }),
  )
  networkRecorder.start()
  networkRecorder.start()

  await post('https://zorvi.test/login', '{"pin":"123456"}')
  networkRecorder.setMask(withoutPin)
  await post('https://zorvi.test/pay', 'lost')
  const response = await fetch('https://zorvi.test/ip')
  expect(await response.json()).toEqual({ ip: '203.0.113.7' })
  await vi.waitFor(() => expect(networkRecorder.entries()[2]?.responseBody).toBeDefined())

  const [login, lost, ip] = networkRecorder.entries()
  expect(networkRecorder.entries()).toHaveLength(3)
  expect(login).toMatchObject({
    method: 'POST',
    url: 'https://zorvi.test/login',
    requestHeaders: { platform: 'ios' },
    requestBody: '{"pin":"***"}',
    status: 403,
    responseHeaders: { 'x-two-factor-type': 'EMAIL' },
    responseBody: '{"error":{}}',
  })
  expect(lost).toMatchObject({ durationMs: expect.any(Number) })
  expect(lost?.status).toBeUndefined()
  expect(ip).toMatchObject({ method: 'GET', status: 200, responseBody: '{"ip":"203.0.113.7"}' })
})
