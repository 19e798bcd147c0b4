/** A day of the local calendar. Months count from 0. */
export interface CalendarDay {
  day: number
  month: number
  year: number
}

export const toCalendarDay = (date: Date): CalendarDay => ({
  day: date.getDate(),
  month: date.getMonth(),
  year: date.getFullYear(),
})

/** The last day of a month that is not in the future, or 0 if the whole month is in the future. */
export function lastDayOf(month: number, year: number, today: CalendarDay) {
  const monthsAhead = (year - today.year) * 12 + month - today.month
  if (monthsAhead > 0) return 0
  return monthsAhead === 0 ? today.day : new Date(year, month + 1, 0).getDate()
}

/**
 * The day itself, or the closest earlier one that exists and is not in the future: 31 February gives the 28th or 29th.
 */
export function toPastDay(selectedDay: CalendarDay, today: CalendarDay): CalendarDay {
  const lastDay = lastDayOf(selectedDay.month, selectedDay.year, today)
  return lastDay === 0 ? today : { ...selectedDay, day: Math.min(selectedDay.day, lastDay) }
}

/** "YYYY-MM-DD" */
export const toDateText = ({ day, month, year }: CalendarDay) =>
  [String(year).padStart(4, '0'), ...[month + 1, day].map(part => String(part).padStart(2, '0'))].join('-')
