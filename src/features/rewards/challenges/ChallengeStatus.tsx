import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { Reward } from './rewardModel'

/** When a challenge ends, or else how often the customer has completed it. */
export const ChallengeStatus = ({ challenge }: { challenge: Reward }) => (
  <View style={styles.pill}>
    {!!challenge.humanReadableEndDate && (
      <Icon name="clock" size={calcDesignSize(18)} color={colors['primary-white']} />
    )}
    <Text size={15} color={colors['primary-white']}>
      {challenge.humanReadableEndDate || challenge.issuedAmount}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcDesignSize(4),
    minWidth: calcDesignSize(34),
    minHeight: calcDesignSize(24),
    paddingVertical: calcDesignSize(2),
    paddingHorizontal: calcDesignSize(8),
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['grey-70'],
  },
})
