import { useState } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { useFreezeCardApi, useUnFreezeCardApi } from '../cardsApi'

/** Freezes a card, and thaws it. Either is busy until the card list tells the new state. */
export function useCardFreezing(refetchCards: () => Promise<unknown>) {
  const [isFollowing, setFollowing] = useState(false)

  async function follow() {
    setFollowing(true)
    await refetchCards()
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
