import { useState } from 'react'
import { DRAFTED, type StepIndex } from '@/features/transactions/transactionSteps'
import type { InfromationModalContent } from '@/ui/modals/InfromationModal'
import { usePolledTransaction } from '../common/usePolledTransaction'
import { vaultContent } from './vaultContent'

export const TRANSACTION_CLIENT_STATUS_INDEX: StepIndex = {
  [DRAFTED]: 0,
  'Confirming withdrawal': 1,
  'Deposit in your Zorvi Wallet': 2,
}

export function useMagicEarnWithdrawDetails() {
  const polled = usePolledTransaction({ keepsParams: true })
  const [showInfromationModal, setShowInfromationModal] = useState<InfromationModalContent>()
  const { detailsList, amountsList, ...content } = vaultContent(
    polled.transactionInfo,
    true,
    setShowInfromationModal,
  )
  return {
    ...polled,
    ...content,
    depositDetailsList: detailsList,
    withdrawnInfoList: amountsList,
    showInfromationModal,
    setShowInfromationModal,
  }
}
