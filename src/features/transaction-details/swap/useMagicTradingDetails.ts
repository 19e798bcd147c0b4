import { useState } from 'react'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getTransactionMetaData } from '@/features/transactions/rows/transactionRow'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import type { InfromationModalContent } from '@/ui/modals/InfromationModal'
import { amountWithSymbol, MISSING, rateText } from '../common/detailTexts'
import { idRow } from '../common/rows'
import { stepRows } from '../common/stepRows'
import { usePolledTransaction } from '../common/usePolledTransaction'

/** The icons and explanations of the steps. Their names come from the server. */
const steps = [
  { icon: 'arrow-right-left', selectedDesc: 'Your crypto is being swapped onchain to your desired output' },
  {
    icon: 'wallet',
    selectedDesc: 'We’ve initiated the crypto transfer to your wallet, the network is confirming it',
  },
] as const

export function tradingContent(group: TransactionGroup) {
  const { transactionSteps, mainAmount } = group
  const paid = getTradingAssetSymbol(group.secondaryAmountAsset)
  const { title = '', topValue = MISSING } = getTransactionMetaData(group, group.flow)
  return {
    headerTitle: title,
    amount: mainAmount ? topValue : MISSING,
    transactionSteps:
      transactionSteps &&
      stepRows(
        group,
        steps.map((step, index) => ({ ...step, name: transactionSteps[index]?.step })),
      ),
    depositDetailsList: [
      idRow(group.id),
      { label: 'Pay', value: amountWithSymbol(group.secondaryAmount, paid) },
      { label: 'Fees', value: amountWithSymbol(group.networkFee || '0', paid) },
      {
        label: 'Rate',
        value: rateText(
          getTradingAssetSymbol(group.baseAsset),
          group.rate || '0',
          getTradingAssetSymbol(group.quoteAsset),
        ),
      },
    ],
    received: amountWithSymbol(mainAmount, getTradingAssetSymbol(group.mainAmountAsset)),
  }
}

export function useMagicTradingDetails() {
  const polled = usePolledTransaction({ keepsParams: true })
  const [showInfromationModal, setShowInfromationModal] = useState<InfromationModalContent>()
  return {
    ...polled,
    ...tradingContent(polled.transactionInfo),
    showInfromationModal,
    setShowInfromationModal,
  }
}
