import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { localDayOf } from '@/ui/format/dates'

/** A row of a list that is cut into days. */
export type TransactionListRow =
  /** The day as "YYYY-MM-DD". */
  | { type: 'header'; title: string }
  /** Whether it is the first or the last one of its day. */
  | { type: 'item'; data: TransactionGroup; isFirst: boolean; isLast: boolean }

/** What has no date counts as made now. */
const timeOf = ({ createdAt }: TransactionGroup, now = Date.now()) => Date.parse(createdAt ?? '') || now

/**
 * One list of the loaded pages. A transaction that was added meanwhile has pushed another onto the next page: of
 * its two copies the one fetched last counts.
 */
export function mergePages(pages: readonly (readonly (TransactionGroup | null)[])[]): TransactionGroup[] {
  const groups = pages.flat().filter(group => group !== null)
  const latest = new Map(groups.map(group => [group.id ?? group, group]))
  return [...latest.values()]
    .map(group => ({ group, time: timeOf(group) }))
    .sort((one, other) => other.time - one.time)
    .map(({ group }) => group)
}

/** Cuts a sorted list into the days of the device's calendar: others for another `today`, as the time zone may be. */
export function groupByDay(groups: readonly TransactionGroup[], today: number): TransactionListRow[] {
  const days = groups.map(group => localDayOf(timeOf(group, today)))
  return groups.flatMap((data, index): TransactionListRow[] => {
    const title = days[index]!
    const isFirst = title !== days[index - 1]
    const item = { type: 'item' as const, data, isFirst, isLast: title !== days[index + 1] }
    return isFirst ? [{ type: 'header', title }, item] : [item]
  })
}

/** The same rows without days, as one card. */
export const inOneCard = (groups: readonly TransactionGroup[]): TransactionListRow[] =>
  groups.map((data, index) => ({
    type: 'item',
    data,
    isFirst: index === 0,
    isLast: index === groups.length - 1,
  }))
