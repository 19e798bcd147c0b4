import { useState } from 'react'
import { DRAFTED, type StepIndex } from '@/features/transactions/transactionSteps'
import type { InfromationModalContent } from '@/ui/modals/InfromationModal'
import { usePolledTransaction } from '../common/usePolledTransaction'
import { vaultContent } from './vaultContent'

export const TRANSACTION_CLIENT_STATUS_INDEX: StepIndex = {
  [DRAFTED]: 0,
  'Confirming deposit': 1,
  'Deposit in your Zorvi Vault': 2,
}

export function useMagicEarnDepositDetails() {
  const polled = usePolledTransaction({ keepsParams: true })
  const [showInfromationModal, setShowInfromationModal] = useState<InfromationModalContent>()
  const { detailsList, amountsList, ...content } = vaultContent(
    polled.transactionInfo,
    false,
    setShowInfromationModal,
  )
  return {
    ...polled,
    ...content,
    depositDetailsList: detailsList,
    depositedInfoList: amountsList,
    showInfromationModal,
    setShowInfromationModal,
  }
}
