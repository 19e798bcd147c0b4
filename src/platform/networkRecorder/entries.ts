import { createEmitter } from '@/platform/createEmitter'
import type { NetworkAnswer, NetworkEntry, NetworkRequest } from './contract'

const MOST_ENTRIES = 200
const LONGEST_BODY = 50_000

type Mask = (entry: NetworkEntry) => NetworkEntry

let entries: readonly NetworkEntry[] = []
let made = 0
let mask: Mask = entry => entry
let isPaused = false
const changes = createEmitter()

function setEntries(next: readonly NetworkEntry[]) {
  entries = next.slice(-MOST_ENTRIES)
  changes.emit()
}

/** A cut body could no longer be read for its secrets, so a long one is left out whole. */
const keptBody = (body?: string) =>
  body && body.length > LONGEST_BODY ? `(${body.length} characters)` : body

/** Writes a request down and gives what writes its answer beside it; no answer means that it failed. */
export function record(request: NetworkRequest): (answer?: NetworkAnswer) => void {
  if (isPaused) return () => {}
  const startedAt = Date.now()
  const id = ++made
  const requestBody = keptBody(request.requestBody)
  setEntries([...entries, mask({ ...request, requestBody, id, startedAt })])

  return answer => {
    const end = {
      ...answer,
      responseBody: keptBody(answer?.responseBody),
      durationMs: Date.now() - startedAt,
    }
    setEntries(entries.map(entry => (entry.id === id ? mask({ ...entry, ...end }) : entry)))
  }
}

export const recorded = {
  /** The oldest first. Another list after every change. */
  entries: () => entries,
  subscribe: changes.subscribe,
  clear: () => setEntries([]),
  isPaused: () => isPaused,
  setPaused(on: boolean) {
    isPaused = on
    changes.emit()
  },
  /** Takes the secrets out of everything that was and will be written down. */
  setMask(next: Mask) {
    mask = next
    setEntries(entries.map(mask))
  },
}
