/*
 * Checks the draw dates at their edges: a draw's own midnight already counts as past, part days
 * round down, and -1 follows the last draw.
 */
import { expect, test } from 'vitest'
import { calculateNextDraw } from './drawCalendar'

// Without an offset, these strings are read as local time.
test.each([
  ['2024-11-01T12:00', 17, 'November 19, 2024'],
  ['2024-11-17T12:00', 1, 'November 19, 2024'],
  ['2024-11-18T12:00', 0, 'November 19, 2024'],
  ['2024-11-19T00:00', 14, 'December 03, 2024'],
  ['2024-11-19T10:00', 13, 'December 03, 2024'],
  ['2025-03-29T23:30', 9, 'April 08, 2025'],
  ['2025-08-11T23:00', 0, 'August 12, 2025'],
  ['2025-08-12T00:00', -1, ''],
])('at %s the next draw is %i days away', (now, daysLeft, formattedDate) => {
  expect(calculateNextDraw(new Date(now))).toEqual({ daysLeft, formattedDate })
})
