import { StyleSheet, View } from 'react-native'
import { handleCopy } from '@/ui/helpers/copy'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { ReferralCode } from '../referralsApi'
import { useInviteFriendsCode, type Badges } from './useInviteFriendsCode'

/** Shows the referral codes from the route's parameters: those for many friends, and those for one friend. */
export function InviteFriendsCode() {
  const { multiUsageReferralCode, singleUsageReferralCode, referralCodeBadge, ...page } =
    useInviteFriendsCode()
  return (
    <PageLayout {...page} scrollEnabled>
      <Codes codes={multiUsageReferralCode} badges={referralCodeBadge} />
      <Codes codes={singleUsageReferralCode} badges={referralCodeBadge} />
      <View style={styles.end} />
    </PageLayout>
  )
}

function Codes({ codes, badges }: { codes: ReferralCode[]; badges: Badges }) {
  if (codes.length === 0) return null
  return (
    <ComponentContainer customStyle={styles.card}>
      {codes.map(({ code, status, type }) => {
        const isValid = status === 'VALID'
        return (
          <View key={code} style={styles.line}>
            <Text size={17} color={colors['grey-70']} style={!isValid && styles.used}>
              {code}
            </Text>
            {isValid && badges[type]}
            {isValid && (
              <Touchable
                aria-label={`Copy ${code}`}
                hitSlop={10}
                onPress={() => void handleCopy(code, code)}
                style={styles.copy}
              >
                <Icon name="copy" size={calcDesignSize(24)} color={colors['blue-50']} />
              </Touchable>
            )}
          </View>
        )
      })}
    </ComponentContainer>
  )
}

const styles = StyleSheet.create({
  card: { gap: calcDesignSize(10) },
  line: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(6) },
  used: { textDecorationLine: 'line-through' },
  copy: { marginLeft: 'auto' },
  end: { height: calcDesignSize(50) },
})
