import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getImageUrl } from '@/ui/primitives/assets'
import { struckThrough } from '@/ui/tokens'
import { inMoney, inTokens } from './rowContent'

const MAX_NAME_LENGTH = 12

/** Only the first word of the name, because merchant names mostly end with a town and a number. */
function shortMerchantName({ merchantName }: TransactionGroup) {
  const [word = ''] = (merchantName ?? '').trim().split(' ')
  return word.length > MAX_NAME_LENGTH ? `${word.slice(0, MAX_NAME_LENGTH)}...` : word
}

/**
 * The row of a card purchase, a refund or a cash withdrawal. The amount is struck through if the payment was declined
 * or reverted.
 */
export function cardRow(group: TransactionGroup) {
  const { transactionStepsStatus, direction } = group
  const isCash = group.cardTransactionType === 'ATM_WITHDRAWAL'
  const sign = direction === 'CREDIT' && !isCash ? '+' : '-'
  const isUndone = transactionStepsStatus === 'DECLINED' || transactionStepsStatus === 'REVERTED'
  const merchant = shortMerchantName(group)
  return {
    ...(isCash
      ? {
          logoUrl: getImageUrl('atm-withdrawal'),
          title: merchant ? `Cash at ${merchant}` : 'Cash withdrawal',
        }
      : { logoUrl: group.merchantLogoUrl, title: merchant || 'Card payment' }),
    topValue: inMoney(sign, group.secondaryAmount, group.secondaryAmountAsset),
    ...(isUndone
      ? { customTopValueStyle: struckThrough }
      : { bottomValue: inTokens(sign, group.mainAmount, group.mainAmountAsset) }),
  }
}
