import { describe, expect, it } from 'vitest'
import { countEntry, formatLockTime, uncountEntry, UNLOCKED } from './pinLockout'

const second = 1000

/** Enters a PIN at each of the given seconds. Returns for each whether it was sent, and the length of the lockout. */
function typeAt(...seconds: number[]) {
  let lock = UNLOCKED
  return seconds.map(at => {
    const counted = countEntry(lock, at * second)
    lock = counted.lock
    return [counted.maySend, counted.lockSeconds]
  })
}

describe('the lockout of the PIN entry', () => {
  it('starts with the third entry, which is still sent, and grows with each further entry', () => {
    expect(typeAt(1, 2, 3, 4, 5, 6)).toEqual([
      [true, 0],
      [true, 0],
      [true, 300],
      [false, 1500],
      [false, 1800],
      [false, 2100],
    ])
  })

  it('starts the count again once it is over, even if timers were paused', () => {
    expect(typeAt(1, 2, 3, 302).at(-1)).toEqual([false, 1500])
    expect(typeAt(1, 2, 3, 303, 304, 305)).toEqual([
      [true, 0],
      [true, 0],
      [true, 300],
      [true, 0],
      [true, 0],
      [true, 300],
    ])
  })

  it('forgets an entry without a response, and ends only the lock that this entry started', () => {
    const counted = [1, 2, 3, 4].reduce<ReturnType<typeof countEntry>[]>(
      (before, at) => [...before, countEntry(before.at(-1)?.lock ?? UNLOCKED, at * second)],
      [],
    )
    const [first, , third, duringLock] = counted.map(({ entry }) => entry)
    const { lock } = counted.at(-1)!

    const withoutFirst = uncountEntry(lock, first!, 5 * second)
    expect(countEntry(withoutFirst, 6 * second)).toMatchObject({ maySend: false, lockSeconds: 1500 })

    // The entry during the lockout still counts.
    const withoutBoth = uncountEntry(withoutFirst, third!, 5 * second)
    expect(withoutBoth.entries).toHaveLength(2)
    expect(withoutBoth.entries).toContain(duringLock)
    expect(countEntry(withoutBoth, 6 * second)).toMatchObject({ maySend: true, lockSeconds: 300 })
  })

  it('keeps its count if an entry from before the last lockout gets no response', () => {
    const old = countEntry(UNLOCKED, 1 * second)
    let { lock } = old
    for (const at of [2, 3, 400, 401]) lock = countEntry(lock, at * second).lock
    lock = uncountEntry(lock, old.entry, 402 * second)
    expect(countEntry(lock, 403 * second).lockSeconds).toBe(300)
  })

  it.each([
    [9, '9s'],
    [59, '59s'],
    [60, '01m00s'],
    [299, '04m59s'],
    [1500, '25m00s'],
    [3600, '1:00m00s'],
  ])('shows %i seconds as %s', (seconds, text) => expect(formatLockTime(seconds)).toBe(text))
})
