import { useRef, useState } from 'react'
import { isUnanswered } from '@/services/api/apiError'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { backButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { usePostClaimZorviPassApi } from '../referralsApi'
import { ChallengeHowItWorksModal } from './ChallengeHowItWorksModal'
import { isEarnedReward, isOpenReward, type Reward } from './rewardModel'
import { useChallengesProgressAndPassesApi } from './useChallengesProgressAndPassesApi'

export const inviteButton = (text: string): PageLayoutButtonProps => ({
  text,
  rightIcon: buttonIcon('arrow-right'),
  onPress: () => navigate(ROUTES.InviteFriends),
})

export function useRewards() {
  const { data: rewards, isFetching } = useChallengesProgressAndPassesApi({ onErrorHandler: showError })
  const { showModalWithMessage, showModalWithComponent } = useBottomSheetModal.getState()
  const invalidate = useInvalidateQueries()
  const [showConfetti, setShowConfetti] = useState(false)
  // A claim that was sent before knows nothing of later renders.
  const isClaimed = useRef(false)

  const { claimZorviApi, isLoading: isClaiming } = usePostClaimZorviPassApi({
    onSuccessHandler() {
      isClaimed.current = true
      setShowConfetti(true)
      showModalWithMessage({
        type: 'success',
        message: 'Zorvi Pass Claimed',
        subMessage: 'Start inviting friends to win big',
      })
      invalidate(['challengesProgress', 'zorviPasses'])
    },
    onErrorHandler(error) {
      // A second press on the card has sent the claim again: the pass is there all the same.
      if (isClaimed.current) return
      showError(error)
      // So it may be when the answer to an earlier claim was lost.
      if (!isUnanswered(error)) invalidate('zorviPasses')
    },
  })

  return {
    headerTitle: 'Rewards',
    leftButtonProps: backButton,
    rightButtonProps: inviteButton('Invite friends'),
    filteredChallengesAndPassesList: rewards.filter(isOpenReward),
    yourRewards: rewards.filter(isEarnedReward),
    isLoading: isFetching,
    isClaiming,
    showConfetti,
    onChallengePressHandler(reward: Reward) {
      if (reward.status === 'UNCLAIMED') claimZorviApi({ id: reward.id })
      else showModalWithComponent(<ChallengeHowItWorksModal challenge={reward} />)
    },
    goToYourRewards: () => navigate(ROUTES.YourRewards),
  }
}
