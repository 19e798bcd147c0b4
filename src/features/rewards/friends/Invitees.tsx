import { StyleSheet, View } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { colorFromString } from '@/ui/format/colorFromString'
import { Badge } from '@/ui/labels/Badge'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { CellItem } from '@/ui/rows/CellItem'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { ReferralInvitee } from '../referralsApi'

/** How a friend is shown in every list. */
export const friendCell = ({ name, phone, email }: ReferralInvitee) => ({
  circleColor: colorFromString(email),
  title: name ?? phone,
  subtitle: email,
})

export const DoneBadge = () => (
  <Badge text="Done" color={colors['green-60']} backgroundColor={colors['green-10']} />
)

/** A card with the invited friends. A press on a friend opens their progress. */
export const Invitees = ({ invitees }: { invitees: ReferralInvitee[] }) => (
  <ComponentContainer handleBorderAndSpacing>
    {invitees.length === 0 && <Nobody />}
    {invitees.map((item, index) => (
      <View key={item.id ?? index}>
        {index > 0 && <View style={styles.line} />}
        <Invitee item={item} index={index} length={invitees.length} />
      </View>
    ))}
  </ComponentContainer>
)

function Invitee({ item, ...place }: { item: ReferralInvitee; index: number; length: number }) {
  const isDone = item.stepsDone === item.stepsTotal
  return (
    <CellItem
      {...place}
      {...friendCell(item)}
      handleBorderAndSpacing
      rightChild={
        isDone ? (
          <DoneBadge />
        ) : (
          <Badge text={`${item.stepsDone} of ${item.stepsTotal}`} color={colors['blue-50']} />
        )
      }
      renderIcon={
        <View style={styles.mark}>
          <Icon
            name={isDone ? 'circle-check' : 'clock'}
            size={calcDesignSize(14)}
            color={isDone ? colors['green-50'] : colors['blue-50']}
          />
        </View>
      }
      onItemPress={() => navigate(ROUTES.ProgressOfReferral, { item })}
    />
  )
}

const Nobody = () => (
  <View style={styles.nobody}>
    <Icon name="users" size={calcDesignSize(24)} color={colors['grey-50']} />
    <Text size={17} textAlign="center">
      Your invited friends will appear here
    </Text>
  </View>
)

const styles = StyleSheet.create({
  line: { alignSelf: 'flex-end', width: '82%', height: 1, backgroundColor: colors['grey-20'] },
  mark: {
    position: 'absolute',
    right: calcDesignSize(-2),
    bottom: calcDesignSize(-2),
    borderRadius: calcDesignSize(8),
    backgroundColor: colors['primary-white'],
  },
  nobody: { alignItems: 'center', gap: calcDesignSize(8), padding: calcDesignSize(32) },
})
