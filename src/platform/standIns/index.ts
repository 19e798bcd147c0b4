import { errorReporter } from '@/platform/errorReporting'
import { settings } from '@/platform/settings'

const named = new Set<string>()

/**
 * Called by a stand-in before it does anything: a build that must not have any gets an error in its place,
 * every other build is told once that the answers are not the vendor's.
 */
export function assertStandInsEnabled(capability: string, nature = 'answered by a stand-in for tests'): void {
  if (!settings.STAND_INS) throw new Error(`${capability} is not available`)
  if (named.has(capability)) return
  named.add(capability)
  errorReporter.info(`${capability}: ${nature}`)
}

/** The sandbox refused. The status tells why; what was sent is not repeated here. */
export class StandInRefusal extends Error {
  constructor(
    readonly status: number,
    path: string,
  ) {
    super(`${path} answered ${status}`)
  }
}

interface StandInRequest {
  method?: 'GET' | 'POST' | 'PUT' | 'HEAD'
  token?: string
  query?: Record<string, string>
  /** An object goes as JSON, a text as it is. */
  body?: object | string
}

const TIMEOUT = 60_000

/** A question that never ended would hold up all later ones: wallets are created one at a time. */
function inTime<Answer>(asked: Promise<Answer>, path: string): Promise<Answer> {
  let limit: ReturnType<typeof setTimeout>
  const tooLate = new Promise<never>((_, reject) => {
    limit = setTimeout(() => reject(new Error(`${path} gave no answer`)), TIMEOUT)
  })
  return Promise.race([asked, tooLate]).finally(() => clearTimeout(limit))
}

/** Asks the sandbox on behalf of a stand-in; `path` as in "mpc/client". Rejects unless it answers 2xx. */
export async function askSandbox(path: string, request: StandInRequest = {}): Promise<Response> {
  const { method = 'GET', token, query, body } = request
  const search = query ? `?${new URLSearchParams(query)}` : ''
  const asked = fetch(`${settings.STAND_IN_ADDRESS}${path}${search}`, {
    method,
    headers: {
      ...(token && { Authorization: `Bearer ${token}` }),
      ...(body !== undefined && {
        'Content-Type': typeof body === 'string' ? 'text/plain' : 'application/json',
      }),
    },
    body: typeof body === 'object' ? JSON.stringify(body) : body,
  })
  const response = await inTime(asked, path)
  if (!response.ok) throw new StandInRefusal(response.status, path)
  return response
}
