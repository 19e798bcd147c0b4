import { describe, expect, it } from 'vitest'
import { countEntry, formatLockTime, UNLOCKED } from './pinLock'

const second = 1000

/** Types full PINs at the given seconds and tells of each whether it was sent and how long the lock is then. */
function typeAt(...seconds: number[]) {
  let lock = UNLOCKED
  return seconds.map(at => {
    const counted = countEntry(lock, at * second)
    lock = counted.lock
    return [counted.maySend, counted.lockSeconds]
  })
}

describe('the lock of the PIN entry', () => {
  it('sends the third entry, locks with it, and grows with each entry typed meanwhile', () => {
    expect(typeAt(1, 2, 3, 4, 5, 6)).toEqual([
      [true, 0],
      [true, 0],
      [true, 300],
      [false, 1500],
      [false, 1800],
      [false, 2100],
    ])
  })

  it('counts from the start once its deadline has passed, however long the timers slept', () => {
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

  it.each([
    [9, '9s'],
    [59, '59s'],
    [60, '01m00s'],
    [299, '04m59s'],
    [1500, '25m00s'],
    [3600, '1:00m00s'],
  ])('shows %i seconds as %s', (seconds, text) => expect(formatLockTime(seconds)).toBe(text))
})
