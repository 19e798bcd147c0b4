import { StyleSheet, View } from 'react-native'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { formatFractionBasedOnDecimals, plainText } from '@/ui/format/numbers'
import { calcDesignSize } from '@/ui/tokens'
import { CurrentRate } from './CurrentRate'
import { LabelledLine } from './LabelledLine'
import { PotentialEarningsChart } from './PotentialEarningsChart'
import { yearlyEstimate } from './yearlyEstimate'

/** What an amount grows to in one year. */
export function EstimateSavings({ amount }: { amount?: string }) {
  const { pool, poolFiatSymbol } = useMagicWalletStore.use.earnState()
  const { start, end } = yearlyEstimate(pool?.apy, amount)
  return (
    <View style={styles.estimate}>
      <CurrentRate />
      <View>
        <LabelledLine left="Start with" right="End with" />
        <LabelledLine
          isLarge
          left={`${poolFiatSymbol}${plainText(start)}`}
          leftColor="primary-black"
          right={`${poolFiatSymbol}${formatFractionBasedOnDecimals(end)}`}
          rightColor="green-50"
        />
      </View>
      <PotentialEarningsChart />
      <LabelledLine left="Now" right="In one year" />
    </View>
  )
}

const styles = StyleSheet.create({ estimate: { gap: calcDesignSize(16) } })
