import { StyleSheet, View } from 'react-native'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { formatFractionBasedOnDecimals, toDecimalString } from '@/ui/format/numbers'
import { calcDesignSize } from '@/ui/tokens'
import { CurrentRate } from './CurrentRate'
import { LabelledLine } from './LabelledLine'
import { PotentialEarningsChart } from './PotentialEarningsChart'
import { yearlyEstimate } from './yearlyEstimate'

export interface EstimateSavingsProps {
  /** The amount that the estimate starts from, as a decimal string. */
  amount?: string
  /** The currency sign of the amount, if it differs from the pool's. */
  sign?: string
}

/** Shows what an amount grows to in one year. */
export function EstimateSavings({ amount, sign }: EstimateSavingsProps) {
  const { pool, poolFiatSymbol } = useMagicWalletStore.use.earnState()
  const currency = sign ?? poolFiatSymbol
  const { start, end } = yearlyEstimate(pool?.apy, amount)
  return (
    <View style={styles.estimate}>
      <CurrentRate />
      <View>
        <LabelledLine left="Start with" right="End with" />
        <LabelledLine
          isLarge
          left={`${currency}${toDecimalString(start)}`}
          leftColor="primary-black"
          right={`${currency}${formatFractionBasedOnDecimals(end)}`}
          rightColor="green-50"
        />
      </View>
      <PotentialEarningsChart />
      <LabelledLine left="Now" right="In one year" />
    </View>
  )
}

const styles = StyleSheet.create({ estimate: { gap: calcDesignSize(16) } })
