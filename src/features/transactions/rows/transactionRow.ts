import type { PhoneBookRecipient } from '@/features/customer/people/phoneBook'
import type { TransactionGroup, TransactionListFlow } from '@/features/customer/transactions/transactionModel'
import { formatDate, localDayOf } from '@/ui/format/dates'
import { statusBadgeOf } from '../transactionStatus'
import type { TransactionMetaData } from './rowContent'
import { rowsByType } from './rowsByType'

/** The time of today, the day of this year, and the whole date before. */
function dateText(createdAt: string | undefined, isTimeOnly: boolean) {
  const now = new Date()
  const time = createdAt ?? now
  if (isTimeOnly || localDayOf(time) === localDayOf(now)) return formatDate(time, 'h:mma')
  const isThisYear = formatDate(time, 'YYYY') === formatDate(now, 'YYYY')
  return formatDate(time, isThisYear ? 'MMMM D' : 'MMMM D, YYYY')
}

/** These tell their day even where the rows stand under it. */
const withDay = new Set<string>(['MAGIC_WALLET_CASHBACK', 'MAGIC_EXCHANGE', 'MAGIC_TRADE'])

/** The row of a transaction in a list. A type that the app does not know has an empty one. */
export function getTransactionMetaData(
  group: TransactionGroup,
  flow?: `${TransactionListFlow}`,
  recipients?: readonly PhoneBookRecipient[],
): TransactionMetaData {
  const { transactionGroupType, transactionStepsStatus, createdAt } = group
  if (!transactionGroupType || !Object.hasOwn(rowsByType, transactionGroupType)) return {}

  const row = { transactionGroupType, ...rowsByType[transactionGroupType](group, flow, recipients) }
  if (transactionGroupType === 'CARD_ON_RAMP') return row

  const subtitle = dateText(createdAt, flow === 'TRANSFER_LIST' && !withDay.has(transactionGroupType))
  const bottomRightIconUrl = statusBadgeOf(group)?.iconUrl
  if (row.customImageChild) {
    return { ...row, subtitle, customImageChild: { ...row.customImageChild, bottomRightIconUrl } }
  }
  return {
    ...row,
    subtitle,
    bottomRightIconUrl: transactionStepsStatus === 'DONE' ? undefined : bottomRightIconUrl,
  }
}
