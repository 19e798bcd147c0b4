import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { calcDesignSize } from '@/ui/tokens'
import { Loading } from './InviteFriends'
import { Invitees } from './Invitees'
import { useReferralsList } from './useReferralsList'

/** All friends that the customer has invited. */
export function ReferralsList() {
  const { isReferralInviteesLoading, referralInvitees, ...page } = useReferralsList()
  return (
    <PageLayout {...page} scrollEnabled>
      <View style={styles.list}>
        {isReferralInviteesLoading ? <Loading /> : <Invitees invitees={referralInvitees} />}
      </View>
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  list: { marginTop: calcDesignSize(20) },
  end: { height: calcDesignSize(50) },
})
