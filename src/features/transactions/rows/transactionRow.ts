import type { PhoneBookRecipient } from '@/features/customer/people/phoneBook'
import {
  byType,
  type TransactionGroup,
  type TransactionListFlow,
} from '@/features/customer/transactions/transactionModel'
import { formatDate, localDayOf } from '@/ui/format/dates'
import { statusBadgeOf } from '../transactionStatus'
import type { TransactionMetaData } from './rowContent'
import { rowsByType } from './rowsByType'

/** Today only the time, earlier this year the month and day, before that the full date. */
function dateText(createdAt: string | undefined, isTimeOnly: boolean, today: number) {
  const time = createdAt ?? Date.now()
  if (isTimeOnly || localDayOf(time) === localDayOf(today)) return formatDate(time, 'h:mma')
  const isThisYear = formatDate(time, 'YYYY') === formatDate(today, 'YYYY')
  return formatDate(time, isThisYear ? 'MMMM D' : 'MMMM D, YYYY')
}

/**
 * The list row of a transaction. It is empty if the app doesn't know the type. A component passes `useToday()` as
 * `today`, so that the date changes at midnight while the row is on screen.
 */
export function getTransactionMetaData(
  group: TransactionGroup,
  flow?: `${TransactionListFlow}`,
  recipients?: readonly PhoneBookRecipient[],
  today = Date.now(),
): TransactionMetaData {
  const { transactionGroupType, transactionStepsStatus, createdAt, destinationAsset } = group
  if (transactionGroupType === 'CARD_ON_RAMP') {
    return { transactionGroupType, logoUrl: destinationAsset?.logoUrl }
  }
  const content = byType(rowsByType, group)?.(group, flow, recipients)
  if (!content) return {}

  const { isAlwaysDated, ...texts } = content
  const subtitle = dateText(createdAt, flow === 'TRANSFER_LIST' && !isAlwaysDated, today)
  const row = { transactionGroupType, ...texts, subtitle }
  const bottomRightIconUrl = statusBadgeOf(group)?.iconUrl
  if (row.customImageChild) {
    return { ...row, customImageChild: { ...row.customImageChild, bottomRightIconUrl } }
  }
  return {
    ...row,
    bottomRightIconUrl: transactionStepsStatus === 'DONE' ? undefined : bottomRightIconUrl,
  }
}
