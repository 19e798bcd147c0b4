import { StyleSheet, View } from 'react-native'
import type { ChartTouch } from '@/ui/charts/chartTouch'
import { LineChart } from '@/ui/charts/LineChart'
import type { TimeSpan } from '@/ui/charts/linePath'
import { TimeframeButtons } from '@/ui/charts/TimeframeButtons'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors, windowWidth } from '@/ui/tokens'
import { TradingTimeframeOptions, type TradingPricePoint, type TradingTimeframeOption } from '../tradingModel'
import { useTradingStore } from '../tradingStore'
import { extremesOf } from './priceHistory'

interface TradingChartProps {
  dataList: readonly TradingPricePoint[]
  /** Undefined if there are too few points for a time axis. */
  xDomain?: TimeSpan
  selectedOption: TradingTimeframeOption
  setSelectedOption: (option: TradingTimeframeOption) => void
  touch: ChartTouch
}

const options = Object.keys(TradingTimeframeOptions) as TradingTimeframeOption[]
const width = Math.floor(windowWidth - calcDesignSize(33))
/** Room for the price labels above and below the line. */
const padding = { top: calcDesignSize(28), bottom: calcDesignSize(28) }

/** The price chart, with a label at the highest and at the lowest price. */
export function TradingChart({
  dataList,
  xDomain,
  selectedOption,
  setSelectedOption,
  touch,
}: TradingChartProps) {
  const { highest, lowest } = extremesOf(dataList)
  return (
    <ComponentContainer handleBorderAndSpacing>
      <View style={styles.chart}>
        <LineChart
          points={dataList}
          span={xDomain}
          width={width}
          height={calcDesignSize(180)}
          padding={padding}
          color={colors['blue-50']}
          labels={[
            { index: highest, side: 'above', content: <PriceLabel price={dataList[highest]?.value} /> },
            { index: lowest, side: 'below', content: <PriceLabel price={dataList[lowest]?.value} /> },
          ]}
          touch={touch}
        />
      </View>
      <TimeframeButtons options={options} selected={selectedOption} onSelect={setSelectedOption} />
    </ComponentContainer>
  )
}

function PriceLabel({ price }: { price?: number }) {
  const sign = useTradingStore(state => state.tradingState.quoteAssetSign) ?? ''
  // The placeholder data has the value 0, which is not a price.
  if (!price) return null
  return (
    <Text size={11} weight="semi-bold" color={colors['blue-50']}>
      {`${sign}${formatFractionBasedOnDecimals(price)}`}
    </Text>
  )
}

const styles = StyleSheet.create({
  // Centred, so that the card's border stays visible on both sides.
  chart: { alignSelf: 'center' },
})
