import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import type { ApiError } from '@/services/api/apiError'
import { useGetAvailableChains } from '@/services/user/chainApi'
import type { ExchangePair } from './exchangePair'
import { firstCurrency, rememberCurrency } from './lastCurrency'
import { findBiggestAsset, tokensOf } from './walletAssetOption'

const emptyPair: ExchangePair = { sourceAsset: null, destinationAsset: null }

/** The two tokens of an exchange, and what each can be. The first pair comes once; what was picked stays. */
export function useExchangeSides(onErrorHandler: (error: ApiError) => unknown) {
  const isFocused = useIsFocused()
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const selectedAccount = useMagicWalletStore.use.selectedMagicWalletAccount()
  const { data: chains } = useGetAvailableChains()
  const [pair, setPair] = useState(emptyPair)
  const [hasDefault, setHasDefault] = useState({ sourceAsset: false, destinationAsset: false })

  const crypto = { assetType: 'ASSET_TYPE_CRYPTO', onErrorHandler } as const
  const incoming = useGetAvailableAssets({ ...crypto, rampDirection: 'MAGIC_EXCHANGE_IN' })
  const outgoing = useGetAvailableAssets({ ...crypto, rampDirection: 'MAGIC_EXCHANGE_OUT' })
  const sources = tokensOf(balances, incoming.data)
  const destinations = tokensOf(balances, outgoing.data)

  const [currency] = useState(() => {
    const first = firstCurrency(selectedAccount)
    if (!('name' in selectedAccount)) rememberCurrency(first)
    return first
  })

  function choose(side: keyof typeof hasDefault, assets: typeof sources, reference: string) {
    setHasDefault(current => ({ ...current, [side]: true }))
    const option = findBiggestAsset({ assets, accountCurrencyReference: reference, chainsList: chains })
    setPair(current => (current[side] ? current : { ...current, [side]: option }))
  }
  if (!hasDefault.sourceAsset && sources.length > 0 && isFocused) choose('sourceAsset', sources, currency)
  if (!hasDefault.destinationAsset && destinations.length > 0) {
    choose('destinationAsset', destinations, currency === 'EUR' ? 'USD' : 'EUR')
  }

  return {
    pair,
    setPair,
    sources,
    destinations,
    chains,
    isLoadingSources: incoming.isLoading,
    isLoadingDestinations: outgoing.isLoading,
  }
}
