import { act, cleanup, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { toCalendarDay, toDateText, toPastDay } from './calendarDay'
import { DateWheels } from './DateWheels'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 2, 9, 23, 59) }))
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

it('formats the day of the local calendar', () => {
  expect(toDateText(toCalendarDay(new Date()))).toBe('2026-03-09')
  expect(toDateText({ day: 31, month: 11, year: 1999 })).toBe('1999-12-31')
})

it.each([
  ['today', { day: 9, month: 2, year: 2026 }, '2026-03-09'],
  ['tomorrow', { day: 10, month: 2, year: 2026 }, '2026-03-09'],
  ['a later month', { day: 1, month: 3, year: 2026 }, '2026-03-09'],
  ['a later day of an earlier month', { day: 31, month: 0, year: 2026 }, '2026-01-31'],
  ['a day that no year has', { day: 31, month: 1, year: 2025 }, '2025-02-28'],
  ['a leap day', { day: 29, month: 1, year: 2024 }, '2024-02-29'],
])('accepts %s, or gives the closest earlier day that can be selected', (_, selectedDay, day) => {
  expect(toDateText(toPastDay(selectedDay, toCalendarDay(new Date())))).toBe(day)
})

it('turns back only after the wheels have stopped', () => {
  const onTurn = vi.fn()
  const { rerender } = render(<DateWheels selectedDay={{ day: 31, month: 1, year: 2024 }} onTurn={onTurn} />)
  act(() => vi.advanceTimersByTime(200))
  rerender(<DateWheels selectedDay={{ day: 31, month: 3, year: 2024 }} onTurn={onTurn} />)
  act(() => vi.advanceTimersByTime(200))
  expect(onTurn).not.toHaveBeenCalled()
  act(() => vi.advanceTimersByTime(100))
  expect(onTurn).toHaveBeenCalledExactlyOnceWith({ day: 30, month: 3, year: 2024 })
})
