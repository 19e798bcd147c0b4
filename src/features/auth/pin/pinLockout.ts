/** A full PIN entry, with an identity of its own. */
type PinEntry = symbol

/**
 * Full PIN entries are counted, whatever the server says to them. From the third one on the entry locks
 * itself, longer for each further one.
 */
interface PinLock {
  entries: readonly PinEntry[]
  /** When the lock ends, in milliseconds since the epoch; 0 without a lock. */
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
  /** How long the lock is that this entry has set; 0 for none. */
  lockSeconds: number
  /** The entry that starts a lock is still sent; one typed while it runs only makes it longer. */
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
 * Takes back an entry whose request got no response: it told nobody whether the PIN was right. The lock that it
 * started ends. A lock that another entry started stays, and so do the entries typed during a lock.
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

/** "05m00s", "59s", from an hour on "1:00m00s". */
export function formatLockTime(seconds: number): string {
  const hours = Math.floor(seconds / 3600)
  const minutes = Math.floor((seconds % 3600) / 60)
  const rest = seconds % 60
  if (!hours && !minutes) return `${rest}s`
  return `${hours ? `${hours}:` : ''}${twoDigits(minutes)}m${twoDigits(rest)}s`
}
