import { DAY, MINUTE } from '@/services/time'
import { formatDate } from '@/ui/format/dates'

const FIRST_DRAW = [2024, 10, 19] as const
const DRAWS = 20
const DAYS_BETWEEN = 14

/** Every second Tuesday, at midnight of the device's own calendar. */
function generateDateList() {
  const [year, month, day] = FIRST_DRAW
  return Array.from({ length: DRAWS }, (_, index) => new Date(year, month, day + index * DAYS_BETWEEN))
}

/** A time as the clock on the wall shows it: days are counted by it, also when the clocks change in between. */
const wallClock = (date: Date) => date.getTime() - date.getTimezoneOffset() * MINUTE

export interface NextDraw {
  /** Whole days; -1 when all draws are over. */
  daysLeft: number
  formattedDate: string
}

export function calculateNextDraw(now = new Date()): NextDraw {
  const next = generateDateList().find(draw => draw > now)
  if (!next) return { daysLeft: -1, formattedDate: '' }
  return {
    daysLeft: Math.floor((wallClock(next) - wallClock(now)) / DAY),
    formattedDate: formatDate(next, 'MMMM DD, YYYY'),
  }
}
