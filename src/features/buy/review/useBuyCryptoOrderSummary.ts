import { useState } from 'react'
import { isPayloadValid, useGetBuyQuote } from '@/features/customer/banking/rampApi'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useCloseWhenUnlinked } from '@/features/external-wallets/useCloseWhenUnlinked'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { isRecord } from '@/services/navigation/isRecord'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { formatCryptoFraction, formatNumber } from '@/ui/format/numbers'
import { isPositiveAmount } from '@/ui/inputs/amountEntry'
import { backButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { errorAlert } from '@/ui/toasts/toasts'
import { orderProblem, problemToast } from '../orderLimits'
import { createExpiringQuote } from './createExpiringQuote'
import { figure, quoteRows } from './quoteRows'
import { usePlaceOrder } from './usePlaceOrder'

const useExpiringQuote = createExpiringQuote(useGetBuyQuote)

/** Undefined if a link has opened the review without a complete order. */
export function purchaseOf({
  selectedAssets,
  payload,
}: ReturnType<typeof useRouteParams<'BuyCryptoOrderSummary'>>) {
  const { sourceAsset: crypto, destinationAsset: fiat } = selectedAssets ?? {}
  return crypto && fiat && isRecord(payload) && isPayloadValid(payload)
    ? { crypto, fiat, payload }
    : undefined
}

export function useBuyCryptoOrderSummary() {
  const current = useRouteParams<'BuyCryptoOrderSummary'>()
  // A link to the open page replaces the parameters, also while the order is in flight.
  const [params] = useState(current)
  const { lastQuote } = params
  const { crypto, fiat, payload } = purchaseOf(params)!
  const { navigate } = useScreenNavigation()
  const { isFeatureAllowed } = useKycGuard()
  const linkedWallet = useWalletStore(state => state.getSelectedWallet())

  const isWalletMode = useHomeStore.use.zorviWalletModeOn()
  const ownWalletId = useMagicWalletStore.use.userMagicWallet()?.walletId

  const { placeOrder, isBusy, isOccupied } = usePlaceOrder({
    walletId: linkedWallet?.id,
    otherWalletId: isWalletMode ? ownWalletId : undefined,
    texts: {
      created: 'Order created',
      notCreated: "We couldn't complete your order\n         creation request",
    },
  })

  useCloseWhenUnlinked(isBusy)

  const price = useExpiringQuote({ params: payload, lastQuote, isOccupied })
  const { own, shown, countDown, isFetchingQuote } = price
  const buyValue = `${figure(shown?.baseCurrencyAmount, formatCryptoFraction)} ${crypto.symbol}`

  function transfer() {
    if (!own?.total || !linkedWallet) return
    const problem = orderProblem(String(own.total), price.minFiatAmount)
    if (problem) return errorAlert(problemToast(problem))
    const order = {
      baseAssetId: crypto.id,
      quoteAssetId: fiat.id,
      quoteAmount: own.total,
      finalDestinationWalletId: linkedWallet.id,
    }
    placeOrder({
      order,
      onPlaced: transaction =>
        navigate(ROUTES.TransferFromBank, { selectedAssets: { crypto, fiat }, zorviQuote: own, transaction }),
    })
  }

  const rightButtonProps: PageLayoutButtonProps = {
    text: 'Transfer',
    rightIcon: buttonIcon('arrow-right'),
    isPayment: true,
    isLoading: isBusy,
    disabled: !linkedWallet || !isPositiveAmount(String(own?.total ?? '')),
    onPress: () => isFeatureAllowed({ flagName: FEATURE_FLAGS.app_enable_buy_flow, callback: transfer }),
  }

  return {
    headerTitle: `Buy ${crypto.symbol}`,
    crypto,
    leftButtonProps: backButton,
    rightButtonProps,
    amount: buyValue,
    countDown,
    isFetchingQuote,
    list: [
      { label: 'Pay', value: `${figure(shown?.total, formatNumber)} ${fiat.symbol}` },
      ...quoteRows({ quote: shown, crypto: crypto.symbol, fiat: fiat.symbol, isLoading: isFetchingQuote }),
    ],
    total: { label: 'Buy', value: `~${buyValue}` },
  }
}
