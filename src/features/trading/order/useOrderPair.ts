import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { assetOptionOf, tokensOf } from '@/features/customer/wallet/walletTokens'
import { useGetMagicWalletBalance } from '@/features/wallet/balancesUnit'
import type { ApiError } from '@/services/api/apiError'
import { useGetAvailableChains } from '@/services/user/chainApi'
import type { TradingAsset, TradingAssetList } from '../tradingModel'
import { defaultMoneyAsset } from './orderDefaults'
import { orderAssetOf, type OrderPair } from './orderAsset'

/** What is paid with and what is bought: one of them the traded asset, the other one of the customer's choice. */
export function useOrderPair(
  traded: TradingAsset,
  isBuyOrder: boolean,
  onErrorHandler: (error: ApiError) => unknown,
) {
  const isWalletKnown = useMagicWalletStore.use.isMagicWalletBalancesFetched()
  const lastBalances = useMagicWalletStore.use.magicWalletbalances()
  const balances = isWalletKnown ? lastBalances : undefined
  const { data: chains } = useGetAvailableChains()
  const wallet = useGetMagicWalletBalance({
    onErrorHandler: error => !isWalletKnown && onErrorHandler(error),
  })
  const market = useGetAvailableAssets<Partial<TradingAssetList>, TradingAsset[]>({
    assetType: 'ASSET_TYPE_CRYPTO',
    rampDirection: 'MAGIC_TRADE',
    select: ({ assets = [] }) => assets,
    onErrorHandler,
  })
  const [pair, setPair] = useState<OrderPair>(() => ({
    [isBuyOrder ? 'destinationAsset' : 'sourceAsset']: orderAssetOf(traded),
  }))

  const isFocused = useIsFocused()
  const usdc = tokensOf(balances).find(({ symbol }) => symbol === 'USDC')
  const otherSide = isBuyOrder ? 'sourceAsset' : 'destinationAsset'
  if (!pair[otherSide] && balances && market.isSuccess && isFocused) {
    const account = balances.accountBalances?.find(({ accountName }) => accountName === 'USD')
    const first = defaultMoneyAsset(traded.id, isBuyOrder, {
      dollars: account?.assetBalances ?? [],
      usdc,
      chains,
    })
    if (first) setPair({ ...pair, [otherSide]: orderAssetOf(first) })
  }

  return {
    pair,
    setPair,
    market: market.data,
    /** Nothing before the wallet was told once: that is not the same as an empty one. */
    balances,
    isLoading: market.isLoading || (!isWalletKnown && wallet.isFetching),
    usdc: usdc && assetOptionOf(usdc, chains),
    /** Asks again for what was refused. A request in flight goes on, however often the customer presses. */
    refetch() {
      if (!isWalletKnown) void wallet.refetch({ joinsInFlight: true })
      if (!market.isSuccess) void market.refetch({ joinsInFlight: true })
    },
  }
}
