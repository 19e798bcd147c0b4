import { record } from './entries'

const textOf = (body: unknown) => (typeof body === 'string' ? body : undefined)

const isText = (contentType: string | null) => /json|text|xml|urlencoded/.test(contentType ?? '')

const headersOf = (text: string) =>
  Object.fromEntries(
    text
      .split(/\r?\n/)
      .map(line => line.split(/:\s*(.*)/s))
      .filter(([name]) => name)
      .map(([name, value = '']) => [name, value]),
  )

function watchRequestObjects() {
  const { open, setRequestHeader, send } = XMLHttpRequest.prototype
  const started = new WeakMap<
    XMLHttpRequest,
    { method: string; url: string; headers: Record<string, string> }
  >()

  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...args: unknown[]) {
    const [method, url] = args
    started.set(this, { method: String(method).toUpperCase(), url: String(url), headers: {} })
    Reflect.apply(open, this, args)
  }
  XMLHttpRequest.prototype.setRequestHeader = function (name, value) {
    const request = started.get(this)
    if (request) request.headers[name] = value
    setRequestHeader.call(this, name, value)
  }
  XMLHttpRequest.prototype.send = function (body) {
    const request = started.get(this)
    if (request) {
      const { method, url, headers } = request
      const finish = record({ method, url, requestHeaders: headers, requestBody: textOf(body) })
      this.addEventListener('loadend', () => {
        if (this.status === 0) return finish()
        const hasText = this.responseType === '' || this.responseType === 'text'
        finish({
          status: this.status,
          responseHeaders: headersOf(this.getAllResponseHeaders()),
          responseBody: hasText ? this.responseText : undefined,
        })
      })
    }
    send.call(this, body)
  }
}

function watchFetch() {
  const { fetch } = globalThis

  globalThis.fetch = async (input, init) => {
    // This copy has no body, because a body can be read only once, and the real request needs it.
    const { method, url, headers } =
      input instanceof Request ? input : new Request(input, { ...init, body: null })
    const finish = record({
      method,
      url,
      requestHeaders: Object.fromEntries(headers.entries()),
      requestBody: textOf(init?.body),
    })
    try {
      const response = await fetch(input, init)
      const end = { status: response.status, responseHeaders: Object.fromEntries(response.headers.entries()) }
      if (isText(response.headers.get('content-type'))) {
        response
          .clone()
          .text()
          .then(
            responseBody => finish({ ...end, responseBody }),
            () => finish(end),
          )
      } else {
        finish(end)
      }
      return response
    } catch (error) {
      finish()
      throw error
    }
  }
}

/** Records every request that the app sends from now on, by `fetch` or by `XMLHttpRequest`. */
export function watchRequests() {
  watchRequestObjects()
  watchFetch()
}
