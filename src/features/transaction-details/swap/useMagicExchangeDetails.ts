import { useState } from 'react'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getTransactionMetaData } from '@/features/transactions/rows/transactionRow'
import type { InfromationModalContent } from '@/ui/modals/InfromationModal'
import { amountWithSymbol, MISSING, rateText } from '../common/detailTexts'
import { idRow } from '../common/rows'
import { stepRows } from '../common/stepRows'
import { usePolledTransaction } from '../common/usePolledTransaction'

/** The icons and explanations of the steps. Their names come from the server. */
const steps = [
  { icon: 'wallet', selectedDesc: 'Start the exchange from your Zorvi Wallet' },
  {
    icon: 'shield-check',
    selectedDesc: 'For your safety and to comply with regulation we screen all exchanges',
  },
  {
    icon: 'arrow-right-left',
    selectedDesc: 'Your currency is being swapped onchain to your desired output',
  },
  {
    icon: 'banknote-arrow-down',
    selectedDesc: 'We’ve initiated the crypto transfer to your wallet, the network is confirming it',
  },
] as const

export function exchangeContent(group: TransactionGroup) {
  const paid = group.fromDigitalAssetEquivalent?.symbol
  const { title = '', topValue = MISSING } = getTransactionMetaData(group, group.flow)
  return {
    headerTitle: title,
    amount: group.mainAmount ? topValue : MISSING,
    transactionSteps: stepRows(
      group,
      steps.map((step, index) => ({ ...step, name: group.transactionSteps?.[index]?.step })),
    ),
    depositDetailsList: [
      idRow(group.id),
      { label: 'Pay', value: amountWithSymbol(group.secondaryAmount, paid) },
      { label: 'Fees', value: amountWithSymbol(group.networkFee || '0', paid) },
      {
        label: 'Rate',
        value: rateText(group.baseAsset?.symbol, group.rate || '0', group.quoteAsset?.symbol),
      },
    ],
    received: amountWithSymbol(group.mainAmount, group.mainAmountAsset?.symbol),
  }
}

export function useMagicExchangeDetails() {
  const polled = usePolledTransaction({ keepsParams: true })
  const [showInfromationModal, setShowInfromationModal] = useState<InfromationModalContent>()
  return {
    ...polled,
    ...exchangeContent(polled.transactionInfo),
    showInfromationModal,
    setShowInfromationModal,
  }
}
