import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { DRAFTED, type StepIndex } from '@/features/transactions/transactionSteps'
import { formatNumber, trimWalletAddress } from '@/ui/format/numbers'
import { amountWithSymbol, formatOf, headline, signedAmount, titleOf } from '../common/detailTexts'
import { BankTransferText } from '../common/BankTransferText'
import { idRow, logoRow } from '../common/rows'
import { stepRows } from '../common/stepRows'
import { useLinkedWallets } from '../common/useLinkedWallets'
import { usePolledTransaction } from '../common/usePolledTransaction'

export const TRANSACTION_CLIENT_STATUS_INDEX: StepIndex = {
  [DRAFTED]: 0,
  'Transfer Initiated': 1,
  'Received Transfer': 2,
  'Crypto Deposited': 3,
}

const stepsOf = (group: TransactionGroup) =>
  stepRows(group, [
    {
      icon: 'send',
      name: 'Transfer Initiated',
      selectedTitle: `Transfer ${amountWithSymbol(group.mainAmount, group.mainAmountAsset?.symbol, formatNumber)}`,
      selectedDesc: <BankTransferText />,
    },
    {
      icon: 'banknote-arrow-down',
      name: 'Received Transfer',
      selectedDesc: 'We’ve been notified of your transfer, it should arrive in a few minutes',
    },
    {
      icon: 'wallet',
      name: 'Crypto Deposited',
      selectedDesc: 'We’ve initiated the crypto transfer to your wallet, the network is confirming it',
    },
  ])

export function depositContent(group: TransactionGroup, sourceImage?: string | null) {
  const { mainAmount, mainAmountAsset, digitalAssetEquivalent, sourceCryptoWallet } = group
  const address = sourceCryptoWallet?.address
  return {
    headerTitle: titleOf('Top-up', digitalAssetEquivalent?.symbol),
    amount: headline('+', group),
    transactionSteps: stepsOf(group),
    transactionInfoFirstList: [
      logoRow('From', address && trimWalletAddress(address), sourceImage),
      logoRow('Network', mainAmountAsset?.chainName, mainAmountAsset?.chainLogoUrl),
      { label: 'To', value: 'ZORVI WALLET' },
    ],
    paymentDetailsList: [
      idRow(group.id),
      { label: 'Pay', value: amountWithSymbol(mainAmount, mainAmountAsset?.symbol) },
    ],
    total: {
      label: 'Add',
      value: signedAmount('+', mainAmount, digitalAssetEquivalent?.fullName, formatOf(group)),
    },
  }
}

export function useMagicDepositDetails() {
  const polled = usePolledTransaction()
  const { imageAt } = useLinkedWallets()
  return {
    ...polled,
    ...depositContent(polled.transactionInfo, imageAt(polled.transactionInfo.sourceCryptoWallet)),
  }
}
