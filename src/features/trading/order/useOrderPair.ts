import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { optionOf } from '@/features/exchange/walletAssetOption'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import type { ApiError } from '@/services/api/apiError'
import { useGetAvailableChains } from '@/services/user/chainApi'
import type { TradingAsset, TradingAssetList } from '../tradingModel'
import { firstMoney } from './firstOrder'
import { orderAssetOf, type OrderPair } from './orderAsset'

/** What is paid with and what is bought: one of them the traded asset, the other one of the customer's choice. */
export function useOrderPair(
  traded: TradingAsset,
  isBuyOrder: boolean,
  onErrorHandler: (error: ApiError) => unknown,
) {
  const wallet = useMagicWalletStore()
  const { data: chains } = useGetAvailableChains()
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
  const usdc = wallet.getAssetDetailsFromMagicWallet('USDC')
  const dollars = wallet.getMagicWalletAccountBasedOnAccountName('USD')?.assetBalances ?? []
  const otherSide = isBuyOrder ? 'sourceAsset' : 'destinationAsset'
  if (!pair[otherSide] && market.isSuccess && isFocused) {
    const first = firstMoney(traded.id, isBuyOrder, { dollars, usdc, chains })
    if (first) setPair({ ...pair, [otherSide]: orderAssetOf(first) })
  }

  return {
    pair,
    setPair,
    market: market.data,
    isLoading: market.isLoading,
    usdc: usdc && optionOf(usdc, chains),
  }
}
