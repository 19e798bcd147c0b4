import { useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { closeCodePage } from '@/features/auth/secondFactor/closeCodePage'
import { TransactionListFlow, type TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useTriggerAppRating } from '@/features/settings/rating/useTriggerAppRating'
import { useReviewPayment } from '@/features/wallet/review/useReviewPayment'
import type { PoolBody } from '@/features/wallet/walletApi'
import {
  useMagicWalletBuildPoolDepositApi,
  useMagicWalletBuildPoolWithdrawApi,
} from '@/features/wallet/walletUnits'
import { logger } from '@/services/log/logger'
import { showError, showErrorThen } from '@/services/messageSheet/showError'
import type { RouteStep } from '@/services/navigation/routeParams'
import { pageUnderLogin } from '@/services/navigation/pinScreen'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { createPrefetchedBuild } from './prefetchedBuild'

const PROGRESS = { building: 0, confirming: 0, signing: 25, submitting: 75 }

const pagesAfter = (sent: TransactionGroup): RouteStep[] => [
  { name: ROUTES.MAGIC_WALLET_EARN },
  { name: ROUTES.MAGIC_WALLET_EARN_USER_STAKE_DETAILS },
  { name: ROUTES.TRANSACTION_DETAILS, params: { ...sent, flow: TransactionListFlow.VAULT_LIST } },
]

interface VaultPayment {
  body: PoolBody
  isWithdrawFlow: boolean
  accountName: string
  apy: string
}

/** Moves money into a vault or out of it. The operation is built while the customer still reads the review. */
export function useVaultOperation({ body, isWithdrawFlow, accountName, apy }: VaultPayment) {
  const { key } = useRoute()
  const navigation = useScreenNavigation()
  const { triggerAppRatingFlow } = useTriggerAppRating()
  const goBackAfter = (error: unknown) => showErrorThen(error, navigation.goBack)

  const { confirm, buildHandlers, isBusy } = useReviewPayment({
    progress: PROGRESS,
    success(sent) {
      const amount = `${formatFractionBasedOnDecimals(sent.mainAmount)} ${accountName}`
      return isWithdrawFlow
        ? {
            type: 'waiting',
            message: `${amount} withdrawn`,
            subMessage: 'Your money is in your Zorvi Wallet and ready to spend',
          }
        : {
            type: 'waiting',
            message: `${amount} Deposited`,
            subMessage: `Your money is being deposited to earn you ${apy}% per year`,
          }
    },
    pagesAfter,
    afterwards: () => isWithdrawFlow && void triggerAppRatingFlow(),
    onFailed: ({ failed, error }) => (failed === 'build' ? goBackAfter(error) : showError(error)),
  })

  const [prefetched] = useState(() =>
    createPrefetchedBuild({
      operationKey: JSON.stringify({ isWithdrawFlow, ...body }),
      operation: buildHandlers,
      isInFront: () => pageUnderLogin()?.key === key,
      onRefused: error => navigation.run(() => goBackAfter(error)),
      closeCodePage,
    }),
  )
  const { buildMagicWalletPoolDeposit } = useMagicWalletBuildPoolDepositApi(prefetched.handlers)
  const { buildMagicWalletPoolWithdraw } = useMagicWalletBuildPoolWithdrawApi(prefetched.handlers)

  function send() {
    logger.info('[MAGIC-WALLET] ⏳ Building vault transaction:', { timestamp: Date.now() })
    if (isWithdrawFlow) buildMagicWalletPoolWithdraw(body)
    else buildMagicWalletPoolDeposit(body)
  }
  const begin = useEffectEvent(() => prefetched.begin(send))
  useEffect(() => {
    begin()
    return prefetched.end
  }, [prefetched])

  return { confirm: () => confirm(() => prefetched.confirm(send)), isBusy }
}
