import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { localDayOf } from '@/ui/format/dates'

/** A row of a list that is grouped by day. */
export type TransactionListRow =
  /** `title` is the day as "YYYY-MM-DD". */
  | { type: 'header'; title: string }
  /** `isFirst` and `isLast` mean the first and the last transaction of a day. */
  | { type: 'item'; data: TransactionGroup; isFirst: boolean; isLast: boolean }

/** A transaction without a date counts as created now. */
const timeOf = ({ createdAt }: TransactionGroup, now = Date.now()) => Date.parse(createdAt ?? '') || now

/**
 * Merges the loaded pages into one list, newest first. If a new transaction arrives after the first page has loaded, it
 * pushes another one from that page onto the next. Of these two copies, the one that was fetched last is kept.
 */
export function mergePages(pages: readonly (readonly (TransactionGroup | null)[])[]): TransactionGroup[] {
  const groups = pages.flat().filter(group => group !== null)
  const latest = new Map(groups.map(group => [group.id ?? group, group]))
  return [...latest.values()]
    .map(group => ({ group, time: timeOf(group) }))
    .sort((one, other) => other.time - one.time)
    .map(({ group }) => group)
}

/**
 * Groups a sorted list by the days of the device's calendar. Call it again when `today` changes, because then the time
 * zone may have changed too.
 */
export function groupByDay(groups: readonly TransactionGroup[], today: number): TransactionListRow[] {
  const days = groups.map(group => localDayOf(timeOf(group, today)))
  return groups.flatMap((data, index): TransactionListRow[] => {
    const title = days[index]!
    const isFirst = title !== days[index - 1]
    const item = { type: 'item' as const, data, isFirst, isLast: title !== days[index + 1] }
    return isFirst ? [{ type: 'header', title }, item] : [item]
  })
}

/** Rows without day headers, which form a single card. */
export const inOneCard = (groups: readonly TransactionGroup[]): TransactionListRow[] =>
  groups.map((data, index) => ({
    type: 'item',
    data,
    isFirst: index === 0,
    isLast: index === groups.length - 1,
  }))
