import { useIsFocused } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { namedBackButton } from '@/ui/layout/backButton'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'
import { openAsset, useTradedAssets } from '../tradedAssets'
import { useGetTradingLatestMarketPricesApi } from '../tradingApi'
import type { TradingAsset, TradingMarketPrices } from '../tradingModel'
import { useTradingStore } from '../tradingStore'
import { marketList, trendingAmong, withSymbolLike } from './marketList'

const POLL_INTERVAL = 5000

export type MarketPrices = NonNullable<TradingMarketPrices['lastPricesPerAssetId']>

const NO_PRICES: MarketPrices = {}

export function useMagicWalletTrading() {
  const { isInFront } = useScreenNavigation()
  const showThrottledError = useThrottledError()
  const refetchInterval = useIsFocused() && POLL_INTERVAL
  const market = useTradedAssets(showThrottledError, { refetchInterval })
  const prices = useGetTradingLatestMarketPricesApi({
    refetchInterval,
    onErrorHandler: error => isInFront() && showThrottledError(error),
  })
  useOnFocus(() => {
    void market.refetch()
    void prices.refetch()
  })

  const positions = useTradingStore(state => state.tradingState.tradingPositions?.positions)
  const [searchText, setSearchText] = useState('')
  // The search result. It changes only when the customer types, so that no response removes a row that they are about
  // to tap.
  const [filteredAssets, setFilteredAssets] = useState<TradingAsset[] | null>(null)

  // The long list renders again whenever it gets a new array, so these arrays are memoised.
  const offered = useMemo(() => marketList(market.assets, positions), [market.assets, positions])
  const dataList = filteredAssets ?? offered
  const trendingAssets = useMemo(() => trendingAmong(dataList), [dataList])

  function onSearch(text: string) {
    setSearchText(text)
    setFilteredAssets(text ? withSymbolLike(text, offered) : null)
  }

  return {
    headerTitle: 'Trade',
    leftButtonProps: namedBackButton,
    availableMagicTradeOutAssets: offered,
    trendingAssets,
    dataList,
    searchText,
    onSearch,
    onAssetPress: openAsset,
    tradingLatestMarketPrices: prices.data?.lastPricesPerAssetId ?? NO_PRICES,
    showLoading: !market.isLoaded || prices.data === undefined,
  }
}
