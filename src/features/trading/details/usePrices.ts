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
  /** Of these points, not the one chosen last: a day's change must not be told as a week's. */
  option: TradingTimeframeOption
  points: TradingPricePoint[]
}

/** A level line, until there are prices. */
const NO_PRICES: History = { option: '1D', points: Array(6).fill({ timestamp: 0, value: 0 }) }

/** In points: with fewer there is no time axis. */
const SPARSE = 10
/** In milliseconds, where the backend wishes nothing else. */
const POLLING = 10_000

const pollingOf = (answer?: TradingLastPrice) => Number(answer?.nextPolling ?? 0) * 1000 || POLLING

/** What the asset has cost, and what it costs now while its page is in front. */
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

/** The answer may come after another asset was chosen. */
function rememberPrice(assetId: string, answer: TradingLastPrice | null) {
  const { tradingState, setTradingState } = useTradingStore.getState()
  const { asset } = tradingState
  if (answer && asset?.id === assetId) {
    setTradingState('asset', { ...asset, lastPrice: answer.price, timestamp: answer.timestamp })
  }
}
