import { DAY, MINUTE } from '@/services/time'
import { formatDate } from '@/ui/format/dates'

const FIRST_DRAW = [2024, 10, 19] as const
const DRAWS = 20
const DAYS_BETWEEN = 14

/** Every second Tuesday, at midnight in the device's time zone. */
export function generateDateList() {
  const [year, month, day] = FIRST_DRAW
  return Array.from({ length: DRAWS }, (_, index) => new Date(year, month, day + index * DAYS_BETWEEN))
}

/** The local time as if it were UTC. Days counted with it are right even if the clocks change in between. */
const wallClock = (date: Date) => date.getTime() - date.getTimezoneOffset() * MINUTE

export interface NextDraw {
  /** Whole days, or -1 if all draws are over. */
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
