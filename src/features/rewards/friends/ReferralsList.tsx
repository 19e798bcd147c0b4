import { StyleSheet, View } from 'react-native'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { calcDesignSize } from '@/ui/tokens'
import { useGetReferralInviteesApi } from '../referralsApi'
import { Loading } from './InviteFriends'
import { Invitees } from './Invitees'

const label = { text: 'Invite more friends', rightIcon: buttonIcon('chevron-right', 'primary-black') }

const inviteMore: PageLayoutButtonProps = { ...label, onPress: () => navigate(ROUTES.InviteFriends) }

/** Everybody whom the customer has invited. */
export function ReferralsList() {
  const { prevRightButtonProps: given } = useRouteParams<'ReferralsList'>()
  const { data: invitees, isLoading } = useGetReferralInviteesApi({ onErrorHandler: showError })
  // A link can put a text in its place.
  const button = typeof given === 'object' ? { ...given, ...(invitees.length > 0 && label) } : inviteMore
  return (
    <PageLayout
      headerTitle="Referrals"
      leftButtonProps={namedBackButton}
      rightButtonProps={{ buttonCustomType: 'back', ...button }}
      scrollEnabled
    >
      <View style={styles.list}>{isLoading ? <Loading /> : <Invitees invitees={invitees} />}</View>
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  list: { marginTop: calcDesignSize(20) },
  end: { height: calcDesignSize(50) },
})
