import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { noAmounts } from '@/features/buy/quotes/quotedAmounts'
import { fieldAmount } from '@/features/buy/quotes/quoteRequest'
import { showTooSmall, TYPING_DEBOUNCE, useLiveQuote } from '@/features/buy/quotes/useLiveQuote'
import {
  getBridgeQuote,
  ownQuoteOf,
  type BridgeQuoteRequest,
  type RampQuote,
  type RampQuotes,
} from '@/features/customer/banking/rampApi'
import { mapAsset } from '@/features/customer/wallet/mapAsset'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'
import { bridgeProblem } from './quoteLimits'
import type { Amounts, TopUpMethod } from './useAmounts'

const REFRESH_INTERVAL = 5000

/**
 * If the amount that arrives equals the typed one, the typed text stays. The short format could show a different
 * amount.
 */
const arrivingAmount = (total: string | undefined, typed: BridgeQuoteRequest['quoteCurrencyAmount']) =>
  Number(total) === Number(typed) ? String(typed) : fieldAmount(total)

/**
 * Top-up from another wallet, with a token that has to be converted. The price is requested again after each change of
 * the amount.
 */
export function useBridgeTopUp({ setSelectedAmount, problem, setProblem, clear }: Amounts) {
  const { props, sourceToken } = useMagicWalletStore.use.topUpState()
  const setTopUpState = useMagicWalletStore.use.setTopUpState()
  const { isInFront } = useScreenNavigation()
  const isFocused = useIsFocused()
  const [isEditing, setIsEditing] = useState(false)
  const [zorviQuote, setZorviQuote] = useState<RampQuote>()
  /** The amount that was typed last has a price within all limits. */
  const [isAccepted, setIsAccepted] = useState(false)
  const isPriced = isAccepted || !!problem
  const showRefusal = useThrottledError()

  function onResponse({ quotes, minFiatAmount }: RampQuotes, { quoteCurrencyAmount }: BridgeQuoteRequest) {
    const own = ownQuoteOf(quotes)
    const found = own ? bridgeProblem(own, minFiatAmount, sourceToken?.balance) : null
    setZorviQuote(own)
    setProblem(found)
    if (own && !(Number(own.total) > 0)) {
      showTooSmall()
      return forget()
    }
    setSelectedAmount({
      base: fieldAmount(own?.baseCurrencyAmount),
      quote: own ? arrivingAmount(own.total, quoteCurrencyAmount) : '0',
    })
    if (!own || found) return setIsAccepted(false)
    setTopUpState('amount', String(own.total))
    setIsAccepted(true)
  }

  const quote = useLiveQuote({
    request: getBridgeQuote,
    onResponse: (response, request) => onResponse(response ?? {}, request),
    onError(error) {
      // The other amount belongs to an earlier price, so it is cleared.
      if (!isPriced) setSelectedAmount(({ quote: typed }) => ({ ...noAmounts, quote: typed }))
      if (isInFront()) showRefusal(error)
    },
    // While the customer edits an amount that has a price, the price is not refreshed. Otherwise the amounts would
    // change during the edit.
    refreshEvery: isFocused && !(isEditing && isPriced) && REFRESH_INTERVAL,
  })

  /** Clears the amounts. No price is requested until the customer types a new amount. */
  function forget() {
    quote.forget()
    setIsAccepted(false)
    clear()
  }

  const method: TopUpMethod = {
    onTyped(text) {
      setIsAccepted(false)
      quote.ask(
        {
          baseCurrencyId: mapAsset(sourceToken).id ?? '',
          quoteCurrencyId: props?.supportedCryptoCurrencyAssetBasedOnFiat.assetId ?? '',
          quoteCurrencyAmount: text,
          sponsorNetworkFee: true,
        },
        TYPING_DEBOUNCE,
      )
    },
    onEmpty() {
      quote.forget()
      setIsAccepted(false)
    },
    onReview: () => navigate(ROUTES.MAGIC_WALLET_TOPUP_REVIEW),
    isPending: quote.isPending,
    canReview: isAccepted,
  }

  return {
    method,
    zorviQuote,
    /** For a new account. The last price is in the currency of the previous one. */
    reset() {
      setZorviQuote(undefined)
      forget()
    },
    onInputFocus: () => setIsEditing(true),
    onInputBlur: () => setIsEditing(false),
  }
}
