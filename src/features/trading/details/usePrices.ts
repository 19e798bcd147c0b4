import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import type { TimeSpan } from '@/ui/charts/linePath'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'
import { useGetTradingAssetLastPriceApi, useGetTradingHistoricalPricesApi } from '../tradingApi'
import {
  TradingTimeframeOptions,
  type TradingLastPrice,
  type TradingPricePoint,
  type TradingTimeframeOption,
} from '../tradingModel'
import { useTradingStore } from '../tradingStore'

interface History {
  /** The timeframe these points belong to. It can differ from the selected one while a new timeframe loads. */
  option: TradingTimeframeOption
  points: TradingPricePoint[]
}

/** Placeholder data for the chart until the prices have loaded. */
const NO_PRICES: History = { option: '1D', points: Array(6).fill({ timestamp: 0, value: 0 }) }

/** A chart with this many points or fewer has no time axis. */
const SPARSE = 10
/** Poll interval in milliseconds, unless the backend asks for another one. */
const POLLING = 10_000

const pollingOf = (answer?: TradingLastPrice) => Number(answer?.nextPolling ?? 0) * 1000 || POLLING

/** The price history of an asset, and its latest price, which is polled while the page is in front. */
export function usePrices(assetId: string) {
  const { isInFront } = useScreenNavigation()
  const showRefusal = useThrottledError()
  const enabled = useIsFocused() && !!assetId
  const [selectedOption, setSelectedOption] = useState<TradingTimeframeOption>('1D')
  const [{ option, points }, setHistory] = useState(NO_PRICES)

  useGetTradingHistoricalPricesApi({
    enabled,
    params: { assetId, timeframe: TradingTimeframeOptions[selectedOption] },
    onSuccessHandler: answer => setHistory({ option: selectedOption, points: answer }),
    onErrorHandler: error => isInFront() && showError(error),
  })
  useGetTradingAssetLastPriceApi({
    enabled,
    params: { assetId },
    refetchInterval: pollingOf,
    onSuccessHandler: answer => rememberPrice(assetId, answer),
    onErrorHandler: error => isInFront() && showRefusal(error),
  })

  const xDomain: TimeSpan | undefined =
    points.length > SPARSE ? [points[0]!.timestamp, points.at(-1)!.timestamp] : undefined
  return { dataList: points, shownOption: option, xDomain, selectedOption, setSelectedOption }
}

/** Ignores the response if the customer has opened another asset in the meantime. */
function rememberPrice(assetId: string, answer: TradingLastPrice | null) {
  const { tradingState, setTradingState } = useTradingStore.getState()
  const { asset } = tradingState
  if (answer && asset?.id === assetId) {
    setTradingState('asset', { ...asset, lastPrice: answer.price, timestamp: answer.timestamp })
  }
}
