import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { showTooSmall, useLiveQuote } from '@/features/buy/quotes/useLiveQuote'
import { getBuyQuote, type RampQuotes } from '@/features/customer/banking/rampApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { showError } from '@/services/messageSheet/showError'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { TOP_UP_FLOW } from '../topUpFlow'
import { getPriorityAssetBasedOnAvailability } from './priorityAsset'
import { checkBankQuote } from './quoteLimits'
import type { Amounts, Road } from './useAmounts'

const PAUSE = 100

/** Top-up by bank transfer. The price is requested once, when the customer goes on to the review. */
export function useBankRoad({ setProblem }: Amounts): Road {
  const { props } = useMagicWalletStore.use.topUpState()
  const setTopUpState = useMagicWalletStore.use.setTopUpState()
  const accountOf = useMagicWalletStore.use.getMagicWalletAccountBasedOnAsset()
  const fiat = useMagicWalletStore.use.getEuroQuoteAsset()()
  const { navigate, isInFront } = useScreenNavigation()
  const { data: chains, refetch: askForChains } = useGetAvailableChains({
    onErrorHandler(error) {
      if (!quote.isPending) return
      quote.forget()
      if (isInFront()) showError(error)
    },
  })
  const { data: available } = useGetAvailableAssets({ assetType: 'ASSET_TYPE_CRYPTO' })
  const target = props?.supportedCryptoCurrencyAssetBasedOnFiat
  // The chains may have loaded only after the account was chosen.
  const chain = target?.chainInfo ?? chains.find(({ id }) => id === target?.chain_id)

  function onAnswer(answer: RampQuotes, amount: string) {
    const verdict = checkBankQuote(answer, amount)
    if (verdict === 'noQuote') return
    if (verdict === 'tooSmall') return showTooSmall()
    if ('problem' in verdict) return setProblem(verdict.problem)
    const account = accountOf(target?.assetId ?? '')
    navigate(ROUTES.OrderSummary, {
      selectedAssets: {
        crypto: getPriorityAssetBasedOnAvailability(account, available, chains) ?? target,
        fiat,
      },
      zorviQuote: verdict.quote,
      flow: TOP_UP_FLOW,
    })
  }

  const quote = useLiveQuote({
    // A token has a different price on each chain, so the request waits until the chain is known.
    request: (amount: string) =>
      chain &&
      getBuyQuote({
        baseCurrencyCode: target?.symbol ?? '',
        quoteCurrencyCode: fiat?.symbol ?? '',
        chain: chain.symbol,
        paymentMethod: 'SEPA',
        baseCurrencyAmount: amount,
        sponsorNetworkFee: true,
      }),
    onAnswer: (answer, amount) => answer && onAnswer(answer, amount),
    onError: error => isInFront() && showError(error),
  })

  return {
    onTyped(text) {
      // Otherwise the response for the previous amount would open the review with an amount that is no longer in the
      // field.
      quote.forget()
      setTopUpState('amount', text)
    },
    onNothing: quote.forget,
    onReview() {
      if (!chain) void askForChains()
      quote.ask(useMagicWalletStore.getState().topUpState.amount, PAUSE)
    },
    isAwaited: quote.isPending,
    canReview: true,
  }
}
