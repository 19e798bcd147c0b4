/**
 * Full PIN entries are counted, whatever the server says to them. From the third one on the entry locks
 * itself, longer for each further one.
 */
interface PinLock {
  entries: number
  /** When the lock ends, in milliseconds since the epoch; 0 without a lock. */
  until: number
}

export const UNLOCKED: PinLock = { entries: 0, until: 0 }

const FREE_ENTRIES = 2
const STEP_SECONDS = 300

function lockSecondsFor(entries: number): number {
  if (entries <= FREE_ENTRIES) return 0
  return entries === FREE_ENTRIES + 1 ? STEP_SECONDS : STEP_SECONDS * (entries + 1)
}

interface CountedEntry {
  lock: PinLock
  /** How long the lock is that this entry has set; 0 for none. */
  lockSeconds: number
  /** The entry that starts a lock is still sent; one typed while it runs only makes it longer. */
  maySend: boolean
}

export function countEntry({ entries: before, until }: PinLock, now: number): CountedEntry {
  const isLocked = now < until
  const hasRunOut = until > 0 && !isLocked
  const entries = (hasRunOut ? 0 : before) + 1
  const lockSeconds = lockSecondsFor(entries)
  return {
    lock: { entries, until: lockSeconds && now + lockSeconds * 1000 },
    lockSeconds,
    maySend: !isLocked,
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
