import { createEmitter } from '@/platform/createEmitter'
import type { NetworkResponse, NetworkEntry, NetworkRequest } from './contract'

const MAX_ENTRIES = 200
const MAX_BODY_LENGTH = 50_000

type Mask = (entry: NetworkEntry) => NetworkEntry

let entries: readonly NetworkEntry[] = []
let lastId = 0
let mask: Mask = entry => entry
let isPaused = false
const changes = createEmitter()

function setEntries(next: readonly NetworkEntry[]) {
  entries = next.slice(-MAX_ENTRIES)
  changes.emit()
}

/** Leaves out a long body completely, because the mask could not find the secrets in a shortened one. */
const keptBody = (body?: string) =>
  body && body.length > MAX_BODY_LENGTH ? `(${body.length} characters)` : body

/**
 * Records a request, and returns the function that adds the response. Call it without a response if the request has
 * failed.
 */
export function record(request: NetworkRequest): (response?: NetworkResponse) => void {
  if (isPaused) return () => {}
  const startedAt = Date.now()
  const id = ++lastId
  const requestBody = keptBody(request.requestBody)
  setEntries([...entries, mask({ ...request, requestBody, id, startedAt })])

  return response => {
    const end = {
      ...response,
      responseBody: keptBody(response?.responseBody),
      durationMs: Date.now() - startedAt,
    }
    setEntries(entries.map(entry => (entry.id === id ? mask({ ...entry, ...end }) : entry)))
  }
}

export const recorded = {
  /** The oldest entry comes first. Every change creates a new array. */
  entries: () => entries,
  subscribe: changes.subscribe,
  clear: () => setEntries([]),
  isPaused: () => isPaused,
  setPaused(on: boolean) {
    isPaused = on
    changes.emit()
  },
  /** Sets the function that removes secrets from all entries, also from those that exist already. */
  setMask(next: Mask) {
    mask = next
    setEntries(entries.map(mask))
  },
}
