export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const

const twoDigits = (value: number) => String(value).padStart(2, '0')

const parts: Record<string, (date: Date) => string | number> = {
  YYYY: date => date.getFullYear(),
  MMMM: date => MONTHS[date.getMonth()]!,
  MMM: date => MONTHS[date.getMonth()]!.slice(0, 3),
  MM: date => twoDigits(date.getMonth() + 1),
  DD: date => twoDigits(date.getDate()),
  D: date => date.getDate(),
  HH: date => twoDigits(date.getHours()),
  hh: date => twoDigits(date.getHours() % 12 || 12),
  h: date => date.getHours() % 12 || 12,
  mm: date => twoDigits(date.getMinutes()),
  A: date => (date.getHours() < 12 ? 'AM' : 'PM'),
  a: date => (date.getHours() < 12 ? 'am' : 'pm'),
}

/**
 * Formats a time in the device's time zone and in English: "MMM DD, hh:mmA" gives "Mar 05, 02:05PM", "D MMMM" gives "5
 * March", "h:mma" gives "2:05pm". An invalid time gives an empty text.
 */
export function formatDate(time: Date | string | number, pattern: string) {
  const date = new Date(time)
  if (Number.isNaN(date.getTime())) return ''
  return pattern.replace(/YYYY|MMMM|MMM|MM|DD|D|HH|hh|h|mm|A|a/g, part => String(parts[part]!(date)))
}

/**
 * "YYYY-MM-DD", or an empty text for an invalid time. Faster than `formatDate`: long lists call it thousands of times.
 */
export function localDayOf(time: Date | string | number) {
  const date = new Date(time)
  if (Number.isNaN(date.getTime())) return ''
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`
}
