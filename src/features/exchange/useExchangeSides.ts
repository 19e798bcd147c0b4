import { useIsFocused } from '@react-navigation/native'
import { useDeferredValue, useEffect, useState } from 'react'
import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { assetOptionOf, tokensOf, type WalletAssetOption } from '@/features/customer/wallet/walletTokens'
import { useGetMagicWalletBalance } from '@/features/wallet/balancesUnit'
import type { ApiError } from '@/services/api/apiError'
import { useGetAvailableChains } from '@/services/user/chainApi'
import type { QuoteSide } from '@/ui/inputs/quoteAssets'
import { findBiggestStablecoin } from './biggestStablecoin'
import { assetIdOf, type ExchangePair } from './exchangePair'
import { defaultCurrency, rememberCurrency } from './lastCurrency'

const emptyPair: ExchangePair = { sourceAsset: null, destinationAsset: null }

/** The two tokens of an exchange, and what each can be. The first pair comes once; what was picked stays. */
export function useExchangeSides(onErrorHandler: (error: ApiError) => unknown) {
  const isFocused = useIsFocused()
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const selectedAccount = useMagicWalletStore.use.selectedMagicWalletAccount()
  const isFetched = useMagicWalletStore.use.isMagicWalletBalancesFetched()
  /**
   * A link can open the exchange before the wallet has ever answered. Deferred, since the home then chooses the account
   * that it shows, which comes first.
   */
  const isWalletKnown = useDeferredValue(isFetched)
  const { data: chains } = useGetAvailableChains()
  const [pair, setPair] = useState(emptyPair)

  const wallet = useGetMagicWalletBalance({
    onErrorHandler: error => !isWalletKnown && onErrorHandler(error),
  })
  const crypto = { assetType: 'ASSET_TYPE_CRYPTO', onErrorHandler } as const
  const incoming = useGetAvailableAssets({ ...crypto, rampDirection: 'MAGIC_EXCHANGE_IN' })
  const outgoing = useGetAvailableAssets({ ...crypto, rampDirection: 'MAGIC_EXCHANGE_OUT' })
  const heldOf = (catalogue: readonly { id: string }[]) =>
    isWalletKnown
      ? tokensOf(balances).filter(({ assetId }) => catalogue.some(({ id }) => id === assetId))
      : []
  const sources = heldOf(incoming.data)
  const destinations = heldOf(outgoing.data)

  const currency = defaultCurrency(selectedAccount)
  const accountName = 'name' in selectedAccount ? undefined : selectedAccount.accountName
  useEffect(() => {
    if (accountName) rememberCurrency(accountName)
  }, [accountName])

  function choose(side: QuoteSide, tokens: typeof sources, ofCurrency: string) {
    const other = assetIdOf(side === 'sourceAsset' ? pair.destinationAsset : pair.sourceAsset)
    const others = tokens.filter(({ assetId }) => assetId !== other)
    const option = findBiggestStablecoin(ofCurrency, others, chains)
    if (option) setPair({ ...pair, [side]: option })
  }
  // One after the other: each must know what the other side holds.
  if (!pair.sourceAsset && isFocused && sources.length > 0) choose('sourceAsset', sources, currency)
  else if (!pair.destinationAsset)
    choose('destinationAsset', destinations, currency === 'EUR' ? 'USD' : 'EUR')

  // The chains can come later than the tokens that lie on them.
  const onChain = (option?: WalletAssetOption | null) => option && assetOptionOf(option, chains)
  const isWalletLoading = !isWalletKnown && wallet.isFetching
  return {
    pair: { sourceAsset: onChain(pair.sourceAsset), destinationAsset: onChain(pair.destinationAsset) },
    setPair,
    sources,
    destinations,
    chains,
    isWalletKnown,
    isLoadingSources: incoming.isLoading || isWalletLoading,
    isLoadingDestinations: outgoing.isLoading || isWalletLoading,
    /** Asks again for what was refused. A request in flight goes on, however often the customer presses. */
    refetch() {
      if (!isWalletKnown) void wallet.refetch({ joinsInFlight: true })
      if (!incoming.isSuccess) void incoming.refetch({ joinsInFlight: true })
      if (!outgoing.isSuccess) void outgoing.refetch({ joinsInFlight: true })
    },
  }
}
