import type { MpcWallet, SigningRequest, WalletEvent } from './contract'

const TIMEOUT_MS = 30_000

type Listener = (request: SigningRequest) => void

const sameRequest = (one: SigningRequest, other: SigningRequest) =>
  JSON.stringify(one) === JSON.stringify(other)

export function createSigningApproval() {
  const listeners: Record<WalletEvent, Set<Listener>> = {
    portal_signingRequested: new Set(),
    portal_signingApproved: new Set(),
  }

  const on: MpcWallet['on'] = (event, listener) => {
    listeners[event].add(listener)
    return () => listeners[event].delete(listener)
  }

  const emit: MpcWallet['emit'] = (event, request) => {
    for (const listener of listeners[event]) listener(request)
  }

  /** Resolves when the request is approved, or immediately if there are no listeners for signing requests. */
  async function waitForApproval(request: SigningRequest): Promise<void> {
    if (listeners.portal_signingRequested.size === 0) return
    await new Promise<void>((resolve, reject) => {
      const end = (finish: () => void) => {
        clearTimeout(limit)
        stopListening()
        finish()
      }
      const limit = setTimeout(
        () => end(() => reject(new Error('Nobody approved the signature'))),
        TIMEOUT_MS,
      )
      const stopListening = on('portal_signingApproved', approvedRequest => {
        if (sameRequest(approvedRequest, request)) end(resolve)
      })
      emit('portal_signingRequested', request)
    })
  }

  return { on, emit, waitForApproval }
}
