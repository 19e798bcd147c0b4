import { StyleSheet, View } from 'react-native'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Video } from '@/ui/primitives/Video'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'

const BENEFITS: [IconName, string][] = [
  ['coins', 'Deposit as little as $1'],
  ['wallet', 'Withdraw anytime'],
  ['trending-up', 'Earn every second'],
  ['shield-check', 'Capital deposited in protocols'],
]

/** The benefits of savings. */
export const EarningsInfoCard = ({ apy = '0' }: { apy?: string }) => (
  <>
    <Video source="VaultEarn" style={styles.video} />
    <ComponentContainer>
      <Text size={28} weight="semi-bold" textAlign="center">
        Earn
        <Text size={28} weight="semi-bold" color={colors['green-50']}>{` ${apy}% `}</Text>
        per year
      </Text>
      <View style={styles.benefits}>
        {BENEFITS.map(([icon, text]) => (
          <View key={text} style={styles.benefit}>
            <Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />
            <Text size={17} weight="semi-bold" style={styles.text}>
              {text}
            </Text>
          </View>
        ))}
      </View>
    </ComponentContainer>
  </>
)

const styles = StyleSheet.create({
  video: {
    width: '100%',
    height: calcDesignSize(202),
    borderRadius: calcDesignSize(24),
    overflow: 'hidden',
    // Visible until the first frame of the video has loaded.
    backgroundColor: colors['grey-20'],
  },
  benefits: { gap: calcDesignSize(16), marginTop: calcDesignSize(24) },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(12) },
  text: { flexShrink: 1 },
})
