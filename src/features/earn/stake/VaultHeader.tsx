import { StyleSheet, View } from 'react-native'
import { Dapp } from '@/features/customer/savings/poolsApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { formatFiatFraction, formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { AmountLabel } from '@/ui/labels/AmountLabel'
import { Badge } from '@/ui/labels/Badge'
import { TrendIndicator } from '@/ui/labels/TrendIndicator'
import { Text } from '@/ui/primitives/Text'
import { AmountSkeleton } from '@/ui/skeletons/AmountSkeleton'
import { calcDesignSize, colors } from '@/ui/tokens'
import { poolCurrency } from '../poolCurrency'
import type { PerformanceData } from './performance'

interface VaultHeaderProps {
  performanceData: PerformanceData
  stakeApy?: string
  /** The stake in the pool's own token. */
  tokenStake?: string
  /** The value of the stake has not loaded yet. */
  isWaiting: boolean
}

/** The value of the stake, and the rate of the pool. */
export function VaultHeader({ performanceData, stakeApy, tokenStake, isWaiting }: VaultHeaderProps) {
  const { pool, poolFiatSymbol } = useMagicWalletStore.use.earnState()
  return (
    <View style={styles.header}>
      <Badge
        type="large"
        text={`${pool?.apy ?? '0'}% AER`}
        textSize={15}
        color={colors['green-60']}
        backgroundColor={colors['green-10']}
      />
      {isWaiting ? (
        <View style={styles.waiting}>
          <AmountSkeleton width={150} height={32} />
        </View>
      ) : (
        <AmountLabel currency={poolFiatSymbol} value={formatFiatFraction(performanceData.stakeValue)} />
      )}
      {pool?.dapp === Dapp.LIDO && (
        <View style={styles.token}>
          {isWaiting && !Number(tokenStake) ? (
            <AmountSkeleton width={72} height={16} />
          ) : (
            <Text size={17} color={colors['grey-60']}>
              {`${formatFractionBasedOnDecimals(tokenStake)} ${poolCurrency(pool)}`}
            </Text>
          )}
          <TrendIndicator value={stakeApy} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { alignItems: 'center' },
  // As high as the amount, so that nothing moves when the amount has loaded.
  waiting: { height: calcDesignSize(66), justifyContent: 'center' },
  token: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
})
