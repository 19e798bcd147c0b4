/** Identifies one complete PIN entry. */
type PinEntry = symbol

/**
 * Counts complete PIN entries, whatever the server responds. From the third one on, each entry starts a lockout that is
 * longer than the one before.
 */
interface PinLock {
  entries: readonly PinEntry[]
  /** The end of the lockout, in milliseconds since the epoch; 0 without a lockout. */
  until: number
  startedBy?: PinEntry
}

export const UNLOCKED: PinLock = { entries: [], until: 0 }

const FREE_ENTRIES = 2
const STEP_SECONDS = 300

function lockSecondsFor(entries: number): number {
  if (entries <= FREE_ENTRIES) return 0
  return entries === FREE_ENTRIES + 1 ? STEP_SECONDS : STEP_SECONDS * (entries + 1)
}

interface CountedEntry {
  entry: PinEntry
  lock: PinLock
  /** The length of the lockout that this entry has started; 0 for none. */
  lockSeconds: number
  /** True for the entry that starts a lockout. An entry during a lockout is not sent and only makes it longer. */
  maySend: boolean
}

export function countEntry({ entries: before, until, startedBy }: PinLock, now: number): CountedEntry {
  const isLocked = now < until
  const hasRunOut = until > 0 && !isLocked
  const entry = Symbol('PIN entry')
  const entries = [...(hasRunOut ? [] : before), entry]
  const lockSeconds = lockSecondsFor(entries.length)
  return {
    entry,
    lock: {
      entries,
      until: lockSeconds && now + lockSeconds * 1000,
      startedBy: isLocked ? startedBy : entry,
    },
    lockSeconds,
    maySend: !isLocked,
  }
}

/**
 * Removes an entry whose request got no response, because nobody has learned whether its PIN was right. The lockout
 * that it started ends. A lockout that another entry started stays, and so do entries during a lockout.
 */
export function uncountEntry(lock: PinLock, entry: PinEntry, now: number): PinLock {
  const endsLock = lock.startedBy === entry && now < lock.until
  return {
    ...lock,
    entries: lock.entries.filter(other => other !== entry),
    until: endsLock ? 0 : lock.until,
  }
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Returns "05m00s" or "59s", and from one hour on "1:00m00s". */
export function formatLockTime(seconds: number): string {
  const hours = Math.floor(seconds / 3600)
  const minutes = Math.floor((seconds % 3600) / 60)
  const rest = seconds % 60
  if (!hours && !minutes) return `${rest}s`
  return `${hours ? `${hours}:` : ''}${twoDigits(minutes)}m${twoDigits(rest)}s`
}
