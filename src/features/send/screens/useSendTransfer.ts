import { useState } from 'react'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { useRefreshMoney } from '@/features/transactions/useRefreshMoney'
import type { OperationStep } from '@/features/wallet/signing/operation'
import { useMagicSigningProgress } from '@/features/wallet/signing/useMagicSigningProgress'
import { useWalletOperation } from '@/features/wallet/signing/useWalletOperation'
import type { TransferBody } from '@/features/wallet/walletApi'
import { useMagicWalletBuildTransferApi } from '@/features/wallet/walletUnits'
import { showError } from '@/services/messageSheet/showError'
import { showThen } from '@/services/messageSheet/showThen'
import { useReviewExits } from './useReviewExits'

const PROGRESS: Partial<Record<OperationStep, number>> = { signing: 25, submitting: 75 }

/** Sends money from the review, and leads on to what has become of it. */
export function useSendTransfer(sum: string) {
  const { increaseProgress } = useMagicSigningProgress()
  const refreshMoney = useRefreshMoney()
  const [transaction, setTransaction] = useState<TransactionGroup | null>(null)

  function onStep(step: OperationStep) {
    const percent = PROGRESS[step]
    if (percent) increaseProgress({ percent })
    if (step === 'unanswered') refreshMoney()
  }

  function onAccepted(sent: TransactionGroup) {
    setTransaction(sent)
    refreshMoney()
    const success = {
      type: 'success',
      message: `You’ve sent ${sum}`,
      subMessage: 'We’ll notify you when the funds arrive',
    }
    increaseProgress({ percent: 100, onSuccess: () => showThen(success, () => openDetails(sent)) })
  }

  const { confirm, buildHandlers, isBusy, isUncertain } = useWalletOperation({
    onStep,
    onAccepted,
    // A refused factor has been shown already.
    onFailed: ({ failed, error }) => failed !== 'factor' && showError(error),
  })
  const { buildMagicWalletTransfer } = useMagicWalletBuildTransferApi(buildHandlers)
  const { openDetails } = useReviewExits({ isBusy, isUncertain, transaction })

  return { send: (body: TransferBody) => confirm(() => buildMagicWalletTransfer(body)), isLoading: isBusy }
}
