import { StyleSheet, View } from 'react-native'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useTouchedIndex, type ChartTouch } from '@/ui/charts/chartTouch'
import type { ChartPoint } from '@/ui/charts/linePath'
import { formatDate } from '@/ui/format/dates'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { PerformanceData } from './performance'

interface ValueTagProps {
  dataList: readonly ChartPoint[]
  performanceData: PerformanceData
  touch: ChartTouch
}

/** The value of the stake at the touched point, or the current value. */
export function ValueTag({ dataList, performanceData, touch }: ValueTagProps) {
  const { poolFiatSymbol } = useMagicWalletStore.use.earnState()
  const point = dataList[useTouchedIndex(touch)]
  const touched = point?.timestamp ? point : undefined
  return (
    <View style={styles.tag}>
      <Text size={20} weight="semi-bold" testID="chart-value">
        {`${poolFiatSymbol}${formatFractionBasedOnDecimals(touched?.value ?? performanceData.stakeValue)}`}
      </Text>
      <Text size={13} color={colors['grey-60']} testID="chart-date">
        {touched ? formatDate(touched.timestamp, 'MMM DD, YYYY') : 'Today'}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    top: calcDesignSize(16),
    left: calcDesignSize(16),
    pointerEvents: 'none',
  },
})
