import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { DRAFTED, type StepIndex } from '@/features/transactions/transactionSteps'
import { formatFiatFraction, trimWalletAddress } from '@/ui/format/numbers'
import { Logo } from '@/ui/images/Logo'
import { amountWithSymbol, formatOf, headline, signedAmount, titleOf } from '../common/detailTexts'
import { idRow, logoRow } from '../common/rows'
import { stepRows } from '../common/stepRows'
import { useLinkedWallets } from '../common/useLinkedWallets'
import { usePolledTransaction } from '../common/usePolledTransaction'

const CONFIRMING = 'Confirming transfer'
const DEPOSIT = 'Deposit in external wallet'

export const TRANSACTION_CLIENT_STATUS_INDEX: StepIndex = { [DRAFTED]: 0, [CONFIRMING]: 1, [DEPOSIT]: 2 }

export function withdrawContent(group: TransactionGroup, recipientImage?: string | null) {
  const { mainAmount, mainAmountAsset, destinationCryptoWallet } = group
  const symbol = mainAmountAsset?.symbol
  const address = destinationCryptoWallet?.address
  return {
    headerTitle: titleOf('Send', group.digitalAssetEquivalent?.symbol),
    amount: headline('-', group),
    transactionSteps: stepRows(group, [
      {
        icon: 'shield-check',
        name: CONFIRMING,
        selectedTitle: 'Verification by Zorvi',
        selectedDesc: 'For your safety and to comply with regulation we screen all outgoing transfers',
      },
      {
        icon: 'wallet',
        name: DEPOSIT,
        selectedTitle: 'Deposited in external wallet',
        selectedDesc: 'We’ve been notified of your transfer, it should arrive in a few minutes',
      },
    ]),
    transactionInfoFirstList: [
      { label: 'From', value: 'Zorvi Wallet' },
      address || !recipientImage
        ? logoRow('To', address && trimWalletAddress(address), recipientImage)
        : { label: 'To', valueChild: <Logo uri={recipientImage} /> },
    ],
    paymentDetailsList: [
      idRow(group.id),
      { label: 'Send', value: amountWithSymbol(mainAmount, symbol) },
      { label: 'Processing Fee', value: amountWithSymbol(group.processingFee, symbol, formatFiatFraction) },
      { label: 'Network Fee', value: amountWithSymbol(group.networkFee, group.networkFeeAsset?.symbol) },
    ],
    total: { value: signedAmount('-', mainAmount, symbol, formatOf(group)) },
  }
}

export function useMagicWithdrawDetails() {
  const polled = usePolledTransaction()
  const { imageAt } = useLinkedWallets()
  return {
    ...polled,
    ...withdrawContent(polled.transactionInfo, imageAt(polled.transactionInfo.destinationCryptoWallet)),
  }
}
