import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useReviewPayment } from '@/features/wallet/review/useReviewPayment'
import type { TransferBody } from '@/features/wallet/walletApi'
import { useMagicWalletBuildTransferApi } from '@/features/wallet/walletUnits'
import type { RouteStep } from '@/services/navigation/routeParams'
import { ROUTES } from '@/services/navigation/routes'

const PROGRESS = { signing: 25, submitting: 75 }

const pagesAfter = (sent: TransactionGroup): RouteStep[] => [
  { name: ROUTES.TRANSACTION_DETAILS, params: sent },
]

/** Sends the money, and then opens the details of the transaction. */
export function useSendTransfer(amount: string) {
  const { confirm, buildHandlers, isBusy } = useReviewPayment({
    progress: PROGRESS,
    pagesAfter,
    success: () => ({
      type: 'success',
      message: `You’ve sent ${amount}`,
      subMessage: 'We’ll notify you when the funds arrive',
    }),
  })
  const { buildMagicWalletTransfer } = useMagicWalletBuildTransferApi(buildHandlers)

  return { send: (body: TransferBody) => confirm(() => buildMagicWalletTransfer(body)), isLoading: isBusy }
}
