import { useIsFocused } from '@react-navigation/native'
import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { tokensOf } from '@/features/send/sendAsset'
import { useGetMagicWalletBalance } from '@/features/wallet/balancesUnit'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import type { ApiError } from '@/services/api/apiError'
import { useGetAvailableChains } from '@/services/user/chainApi'
import type { QuoteSide } from '@/ui/inputs/quoteAssets'
import { assetIdOf, type ExchangePair } from './exchangePair'
import { firstCurrency } from './lastCurrency'
import { findBiggestAsset, optionOf, type WalletAssetOption } from './walletAssetOption'

const emptyPair: ExchangePair = { sourceAsset: null, destinationAsset: null }

/** The two tokens of an exchange, and what each can be. The first pair comes once; what was picked stays. */
export function useExchangeSides(onErrorHandler: (error: ApiError) => unknown) {
  const isFocused = useIsFocused()
  const balances = useMagicWalletStore.use.magicWalletbalances()
  /** A link can open the exchange before the wallet has ever answered. */
  const isWalletKnown = useMagicWalletStore.use.isMagicWalletBalancesFetched()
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

  const choose = useEffectEvent((side: QuoteSide) => {
    const isSource = side === 'sourceAsset'
    // As the home shows it by now: it chooses its account when the wallet answers.
    const currency = firstCurrency(useMagicWalletStore.getState().selectedMagicWalletAccount)
    const other = assetIdOf(isSource ? pair.destinationAsset : pair.sourceAsset)
    const option = findBiggestAsset({
      assets: (isSource ? sources : destinations).filter(({ assetId }) => assetId !== other),
      accountCurrencyReference: isSource ? currency : currency === 'EUR' ? 'USD' : 'EUR',
      chainsList: chains,
    })
    setPair(current => (current[side] ? current : { ...current, [side]: option }))
  })
  const canChooseSource = isFocused && sources.length > 0 && !pair.sourceAsset
  const canChooseDestination = destinations.length > 0 && !pair.destinationAsset
  useLayoutEffect(() => {
    if (canChooseSource) choose('sourceAsset')
  }, [canChooseSource])
  useLayoutEffect(() => {
    if (canChooseDestination) choose('destinationAsset')
  }, [canChooseDestination])

  // The chains can come later than the tokens that lie on them.
  const onChain = (option?: WalletAssetOption | null) => option && optionOf(option, chains)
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
    /** Asks again for what was refused. */
    refetch() {
      if (!isWalletKnown) void wallet.refetch()
      if (!incoming.isSuccess) void incoming.refetch()
      if (!outgoing.isSuccess) void outgoing.refetch()
    },
  }
}
