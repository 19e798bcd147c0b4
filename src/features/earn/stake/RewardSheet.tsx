import { StyleSheet } from 'react-native'
import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { TrendIndicator } from '@/ui/labels/TrendIndicator'
import { ParentModal } from '@/ui/modals/ParentModal'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { calcDesignSize } from '@/ui/tokens'
import type { YieldStakeInfo } from '../stakeApi'
import { rewardTexts } from './rewardTexts'

interface RewardSheetProps {
  info?: YieldStakeInfo
  pool: YieldPool
}

/** Explains the profit of a stake if the pool's own token has a changing price. */
export function RewardSheet({ info, pool }: RewardSheetProps) {
  const texts = rewardTexts(info, pool)
  return (
    <ParentModal title="All time earned">
      <ComponentContainerList
        customStyle={styles.card}
        list={[{ label: 'Vault rewards', value: texts.rewards, subValue: texts.rewardsInDollars }]}
      />
      <ComponentContainer>
        <Text size={15}>ETH price in USD varies, so you also inccur in gains/losses from that</Text>
      </ComponentContainer>
      <ComponentContainerList
        customStyle={styles.card}
        list={[
          { label: 'ETH Price', value: texts.price },
          { label: texts.gainLabel, value: texts.gain },
        ]}
      />
      <ComponentContainerList
        customStyle={styles.card}
        list={[{ label: 'Total', value: texts.total }]}
        footerChild={<TrendIndicator value={info?.apy} customStyle={styles.trend} />}
      />
    </ParentModal>
  )
}

const styles = StyleSheet.create({
  card: { marginTop: calcDesignSize(8) },
  trend: { justifyContent: 'flex-end' },
})
