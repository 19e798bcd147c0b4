import { StyleSheet, View } from 'react-native'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { CellItem } from '@/ui/rows/CellItem'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize } from '@/ui/tokens'
import { usePostRemindFriendApi, type ReferralInvitee } from '../referralsApi'
import { friendCell } from './Invitees'
import { StepsContainer, stepsList } from './StepsContainer'

/** How far an invited friend has come. A link brings no friend, only a text. */
export function ProgressOfReferral() {
  const { item } = useRouteParams<'ProgressOfReferral'>()
  return typeof item === 'object' && item ? <FriendsProgress item={item} /> : <GoBack />
}

function FriendsProgress({ item }: { item: ReferralInvitee }) {
  const { goBack } = useScreenMoves()
  const { remindFriend, isLoading } = usePostRemindFriendApi({
    onSuccessHandler: () =>
      useBottomSheetModal.getState().showModalWithMessage({
        type: 'success',
        message: 'We’ve reminded them',
        subMessage: 'Your friend will receive a push notification nudging them',
        confirmationButtons: [
          <Button
            key="invite"
            type="primary"
            size="s-m"
            buttonText="Invite more friends"
            rightIcon={buttonIcon('arrow-right')}
            onPress={goBack}
            buttonCustomStyle={styles.invite}
          />,
        ],
      }),
    onErrorHandler: showError,
  })
  return (
    <PageLayout
      modalProps={{ headerTitle: 'Your friend’s progress' }}
      mainButtonProps={
        item.stepsDone < stepsList.length
          ? {
              text: 'Remind them',
              type: 'primary',
              rightIcon: buttonIcon('bell'),
              isLoading,
              onPress: () => item.id && remindFriend({ userId: item.id }),
            }
          : undefined
      }
      hideFooterBackground
      style={styles.page}
    >
      <ComponentContainer handleBorderAndSpacing>
        <CellItem index={0} length={1} handleBorderAndSpacing {...friendCell(item)} hideArrow />
      </ComponentContainer>
      <StepsContainer selectedStep={item.stepsDone} />
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  invite: { width: 'auto', paddingHorizontal: calcDesignSize(16) },
  end: { height: calcDesignSize(50) },
})
