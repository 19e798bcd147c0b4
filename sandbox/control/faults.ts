import type { Context, Next } from 'hono'

/** A fault that the sandbox injects into the next requests to a path. */
export interface Fault {
  /** The end of the request's path, such as "auth/v1/login". */
  path: string
  method?: string
  times: number
  /**
   * "fail": the request is refused and not carried out. "hang": there is no response. "late": the response comes
   * after `delay`. "lose-answer": the request is carried out, but the connection breaks before the response.
   */
  kind: 'fail' | 'hang' | 'late' | 'lose-answer'
  status?: number
  /** The response body of "fail". An object is sent as JSON, a string as it is. */
  body?: unknown
  headers?: Record<string, string>
  delay?: number
}

/**
 * Thrown after the request was carried out. The server then breaks the connection, so that the app gets no response.
 */
export class ConnectionLost extends Error {}

const wait = (delay: number) => new Promise(resolve => setTimeout(resolve, delay))

function untilGone({ signal }: Request): Promise<void> {
  return new Promise(resolve => signal.addEventListener('abort', () => resolve()))
}

const failure = ({ status = 500, body, headers }: Fault) =>
  typeof body === 'string'
    ? new Response(body, { status, headers })
    : Response.json(body ?? { error: { message: 'Failed on demand', internalErrorCode: 5000 } }, {
        status,
        headers,
      })

export function createFaults() {
  let faults: Fault[] = []

  const take = (c: Context) => {
    const path = c.req.path.replace(/\/$/, '')
    const found = faults.find(
      fault =>
        `${path}/`.endsWith(`/${fault.path.replace(/^\/|\/$/g, '')}/`) &&
        (!fault.method || fault.method.toUpperCase() === c.req.method),
    )
    if (found) found.times -= 1
    faults = faults.filter(({ times }) => times > 0)
    return found
  }

  return {
    add: (fault: Fault) => faults.push({ ...fault }),
    clear: () => {
      faults = []
    },
    async middleware(c: Context, next: Next) {
      const fault = c.req.method === 'OPTIONS' ? undefined : take(c)
      if (!fault) return next()
      if (fault.kind === 'fail') return failure(fault)
      if (fault.kind === 'hang') return untilGone(c.req.raw).then(() => failure(fault))
      if (fault.kind === 'late') await wait(fault.delay ?? 3000)
      await next()
      if (fault.kind === 'lose-answer') throw new ConnectionLost()
    },
  }
}

export type Faults = ReturnType<typeof createFaults>
