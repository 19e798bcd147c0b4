import { StyleSheet, View } from 'react-native'
import { useChartTouch } from '@/ui/charts/chartTouch'
import { LineChart } from '@/ui/charts/LineChart'
import type { ChartPoint } from '@/ui/charts/linePath'
import { TimeframeButtons } from '@/ui/charts/TimeframeButtons'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors, windowWidth } from '@/ui/tokens'
import { StakeTimeframeOptions, type StakeTimeframeOption } from '../stakeApi'
import { chartRange } from './chartRange'
import type { PerformanceData } from './performance'
import { SoftCorner } from './SoftCorner'
import { ValueTag } from './ValueTag'

interface VaultChartProps {
  dataList: readonly ChartPoint[]
  selectedOption: StakeTimeframeOption
  setSelectedOption: (option: StakeTimeframeOption) => void
  performanceData: PerformanceData
  /** The value of the stake has not loaded yet. */
  isWaiting: boolean
}

const options = Object.keys(StakeTimeframeOptions) as StakeTimeframeOption[]
const width = Math.floor(windowWidth - calcDesignSize(33))
/** Leaves room at the top for the value that is written over the chart. */
const padding = { top: calcDesignSize(68), bottom: calcDesignSize(8) }

/** The value of the stake over time. */
export function VaultChart({
  dataList,
  selectedOption,
  setSelectedOption,
  performanceData,
  isWaiting,
}: VaultChartProps) {
  const touch = useChartTouch()
  return (
    <ComponentContainer handleBorderAndSpacing>
      <View style={styles.chart}>
        <LineChart
          points={dataList}
          range={chartRange(dataList)}
          width={width}
          height={calcDesignSize(180)}
          padding={padding}
          color={colors['green-50']}
          isFilled
          touch={touch}
        />
        <SoftCorner />
        {!isWaiting && <ValueTag dataList={dataList} performanceData={performanceData} touch={touch} />}
      </View>
      <TimeframeButtons options={options} selected={selectedOption} onSelect={setSelectedOption} />
    </ComponentContainer>
  )
}

const styles = StyleSheet.create({
  // Rounded like the card, so that the chart does not cover the card's border.
  chart: { alignSelf: 'center', borderRadius: calcDesignSize(20), overflow: 'hidden' },
})
