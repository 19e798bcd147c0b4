import { useState } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { useFreezeCardApi, useUnFreezeCardApi } from '../cardsApi'

/** Within this time a second press was meant for what the button said at the first. */
const DOUBLE_PRESS = 500

/** Freezes a card, and thaws it. Either is busy until the card list tells the new state. */
export function useCardFreezing(refetchCards: () => Promise<unknown>) {
  const [isFollowing, setFollowing] = useState(false)

  async function follow() {
    setFollowing(true)
    await Promise.all([refetchCards(), new Promise(resolve => setTimeout(resolve, DOUBLE_PRESS))])
    setFollowing(false)
  }
  const handlers = {
    onSuccessHandler: follow,
    // Without an answer it may have been done all the same.
    onErrorHandler(error: unknown) {
      showError(error)
      return follow()
    },
    onTwoFactorAuthErrorHandler: follow,
  }
  const freezing = useFreezeCardApi(handlers)
  const thawing = useUnFreezeCardApi(handlers)

  return {
    isBusy: freezing.isLoading || thawing.isLoading || isFollowing,
    handleFreezeCard: (id: string) => freezing.freezeCard({ id }),
    handleUnFreezeCard: (id: string) => thawing.unFreezeCard({ id }),
  }
}
