import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFiatFraction } from '@/ui/format/numbers'
import { amountWithSymbol, MISSING, rateText, signedAmount } from '../common/detailTexts'
import { ExplorerLink } from '../common/ExplorerLink'
import { idRow } from '../common/rows'
import { StatusBadge } from '../common/StatusBadge'
import { CardActionsButton } from './CardActionsButton'
import { declineActionOf } from './declineActions'

/** The texts that differ between purchases and cash withdrawals. */
export interface CardPaymentTexts {
  idLabel: string
  chargedLabel: string
  /**
   * Whether the status of a reverted payment has a link to the block explorer. Purchases don't need it, because
   * `RevertedCollapseCard` has the links.
   */
  linksWhenReverted: boolean
}

export const purchase: CardPaymentTexts = {
  idLabel: 'Purchase ID',
  chargedLabel: 'Charged by seller',
  linksWhenReverted: false,
}

export const cashWithdrawal: CardPaymentTexts = {
  idLabel: 'Withdrawal ID',
  chargedLabel: 'Charged by ATM',
  linksWhenReverted: true,
}

function statusLink(group: TransactionGroup, { linksWhenReverted }: CardPaymentTexts) {
  const { transactionStepsStatus: status, onchainTransactionHash: hash } = group
  if (status === 'DECLINED') {
    const action = declineActionOf(group)
    return action && <CardActionsButton {...action} />
  }
  const isLinked = !!hash && (status !== 'REVERTED' || linksWhenReverted)
  return isLinked ? <ExplorerLink hash={hash} /> : undefined
}

/** The content for a card purchase or a cash withdrawal. If it was declined or reverted, it cost nothing. */
export function cardPaymentContent(group: TransactionGroup, texts: CardPaymentTexts) {
  const { transactionStepsStatus: status, secondaryAmount: charged } = group
  const isDeclinedOrReverted = status === 'DECLINED' || status === 'REVERTED'
  const token = group.mainAmountAsset?.symbol
  const code = group.secondaryAmountAsset?.symbol
  return {
    isDeclinedOrReverted,
    amount: signedAmount(getFiatSymbol(code), charged, undefined, formatFiatFraction),
    collapseCardProps: {
      leftChild: <StatusBadge transaction={group} iconSize={18} />,
      rightChild: statusLink(group, texts),
      description: group.statusReason,
      disableCollapse: status === 'DONE',
      isExpanded: isDeclinedOrReverted,
    },
    paymentDetailsList: [
      idRow(group.id, texts.idLabel),
      { label: texts.chargedLabel, value: amountWithSymbol(charged, code) },
      { label: 'Rate', value: rateText(code, group.rate || MISSING, token) },
      {
        label: 'Amount converted',
        value: amountWithSymbol(isDeclinedOrReverted ? '0' : group.mainAmount, token),
      },
      { label: 'Processing Fee', value: amountWithSymbol(group.processingFee, token) },
      { label: 'Network Fee', value: amountWithSymbol(group.networkFee, token) },
    ],
    total: {
      label: 'Total Paid',
      value: amountWithSymbol(isDeclinedOrReverted ? '0' : charged, code, formatFiatFraction),
    },
  }
}
