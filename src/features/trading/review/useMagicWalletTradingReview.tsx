import { useState } from 'react'
import { VolatilityFlag } from '@/features/earn/estimateApi'
import { useReviewPayment } from '@/features/wallet/review/useReviewPayment'
import { useMagicWalletBuildTradeApi } from '@/features/wallet/walletUnits'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showErrorThen } from '@/services/messageSheet/showError'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { formatCryptoFraction, formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { backButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import type { ContainerListRow } from '@/ui/rows/ComponentContainerList'
import type { OrderAsset, OrderPair } from '../order/orderAsset'
import type { TradingQuoteRequest } from '../tradingApi'
import type { TradingAsset, TradingQuote } from '../tradingModel'
import { useTradingStore } from '../tradingStore'
import { ReviewGetContent } from './ReviewGetContent'
import { NoBalanceMessageInfo, NotEnoughBalanceMessageInfo, VolatileMessageInfo } from './tradeWarnings'
import { usePolledQuote } from './usePolledQuote'

export interface TradingReviewParams {
  /** The price that the order page had when it opened the review. */
  currentQuotes: TradingQuote
  selectedAssets: OrderPair
  isBuyOrder: boolean
  /** The price request, which the review polls. */
  payload: TradingQuoteRequest
  /** The assets of the rate: the price of one `baseAsset` in `quoteAsset`. Fees are in `quoteAsset` too. */
  quotesAssets: { baseAsset?: TradingAsset; quoteAsset?: TradingAsset }
  noBalanceToTrade: boolean
  notEnoughBalance: boolean
}

interface TradeReview extends TradingReviewParams {
  selectedAssets: { sourceAsset: OrderAsset; destinationAsset: OrderAsset }
}

const { fetchUserTradingPositions } = useTradingStore.getState()

const PROGRESS = { building: 25, confirming: 25, signing: 50, submitting: 75 }

export function useMagicWalletTradingReview() {
  const params = useRouteParams<'MAGIC_WALLET_TRADING_REVIEW'>() as TradeReview
  // A link to the open page replaces the parameters.
  const [review] = useState(params)
  const { currentQuotes, selectedAssets, quotesAssets, noBalanceToTrade, notEnoughBalance } = review
  const { sourceAsset, destinationAsset } = selectedAssets
  const [from, to] = [getTradingAssetSymbol(sourceAsset), getTradingAssetSymbol(destinationAsset)]
  const { goBack, isInFront } = useScreenNavigation()
  // Set when the customer confirms. It stops the price updates, so that the trade and its messages have the confirmed
  // amounts.
  const [isConfirmed, setIsConfirmed] = useState(false)
  const { quote, isQuoteLoading } = usePolledQuote(currentQuotes, review.payload, isConfirmed)

  const { confirm, buildHandlers, isBusy, isUnderway } = useReviewPayment({
    progress: PROGRESS,
    delaysSuccess: true,
    success: () => ({
      type: 'waiting',
      message: `${quote.amountOut} ${to} Trade started`,
      subMessage: `Your ${from} is being traded for ${to} at the best market price`,
    }),
    pagesAfter: sent => [
      { name: ROUTES.MAGIC_WALLET_TRADING_POSITIONS },
      { name: ROUTES.TRANSACTION_DETAILS, params: sent },
    ],
    onFailed({ failed, error, isUncertain }) {
      void fetchUserTradingPositions()
      // The price updates resume only after the customer has closed this message. Otherwise an error of the price
      // request would replace it.
      showErrorThen(error, () => {
        if (!isUncertain) setIsConfirmed(false)
        if (failed === 'build') goBack()
      })
    },
    // The PIN page closes before the server responds. If the server refuses the PIN, the review is in front again, and
    // its price updates resume.
    onFactorRefused: () => isInFront() && setIsConfirmed(false),
  })
  const { buildMagicWalletTrade } = useMagicWalletBuildTradeApi(buildHandlers)
  // The customer has come back without entering the second factor.
  useOnFocus(() => {
    if (!isUnderway) setIsConfirmed(false)
  })

  function trade() {
    setIsConfirmed(true)
    confirm(() =>
      buildMagicWalletTrade({
        destinationAssetId: destinationAsset.id,
        amount: quote.amountIn,
        sourceAssetId: sourceAsset.id,
      }),
    )
  }

  const rightButtonProps: PageLayoutButtonProps = {
    text: 'Confirm',
    rightIcon: buttonIcon('check'),
    isPayment: true,
    isLoading: isBusy,
    disabled: noBalanceToTrade || notEnoughBalance,
    onPress: trade,
    testID: 'magic-wallet-trading-review-primary-button',
  }
  const [base, unit] = [quotesAssets.baseAsset, quotesAssets.quoteAsset].map(getTradingAssetSymbol)
  const depositInfoList: ContainerListRow[] = [
    { label: 'Pay', value: `${quote.amountIn} ${from}` },
    { label: 'Fees', value: `${quote.fees ?? 0} ${unit}` },
    { label: 'Rate', value: `1 ${base} = ${formatCryptoFraction(quote.rate)} ${unit}` },
  ]

  const order = { currentQuotes, selectedAssets }
  /** The first warning that applies to this trade, if any. */
  function warning() {
    if (quote.volatilityFlag === VolatilityFlag.HIGH) return <VolatileMessageInfo {...order} />
    if (noBalanceToTrade) return <NoBalanceMessageInfo {...order} />
    return notEnoughBalance ? <NotEnoughBalanceMessageInfo {...order} /> : undefined
  }

  return {
    headerTitle: review.isBuyOrder ? `Buy ${to}` : `Sell ${from}`,
    leftButtonProps: backButton,
    rightButtonProps,
    depositInfoList,
    totalDeposited: `${formatFractionBasedOnDecimals(quote.amountOut)} ${to}`,
    selectedAssets,
    currentQuotes: quote,
    isQuoteLoading,
    warning: warning(),
    showGetContent: () =>
      useBottomSheetModal.getState().showModalWithComponent(<ReviewGetContent {...order} />),
  }
}
