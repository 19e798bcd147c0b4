import { StyleSheet } from 'react-native'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import type { PageLayoutProps } from '@/ui/layout/pageLayoutProps'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { calcDesignSize } from '@/ui/tokens'
import { usePostRemindFriendApi } from '../referralsApi'
import { stepsList } from './StepsContainer'

/** Call it only where the route has an invited friend in its parameters. */
export function useProgressOfReferral() {
  const item = useRouteParams<'ProgressOfReferral'>().item!
  const { id, stepsDone } = item
  const { goBack } = useScreenNavigation()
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
  const mainButtonProps: PageLayoutProps['mainButtonProps'] = {
    text: 'Remind them',
    type: 'primary',
    rightIcon: buttonIcon('bell'),
    isLoading,
    onPress: () => id && remindFriend({ userId: id }),
  }
  return {
    headerTitle: 'Your friend’s progress',
    item,
    mainButtonProps: stepsDone < stepsList.length ? mainButtonProps : undefined,
  }
}

const styles = StyleSheet.create({ invite: { width: 'auto', paddingHorizontal: calcDesignSize(16) } })
