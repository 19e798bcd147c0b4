import { useState } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { useFreezeCardApi, useUnFreezeCardApi } from '../cardsApi'

/**
 * In milliseconds. The buttons stay busy for at least this long after a response. Otherwise the second tap of a double
 * tap would hit the opposite button, and undo the first.
 */
const DOUBLE_PRESS = 500

/** Freezes and unfreezes a card. The buttons stay busy until the list with the card's new state has loaded. */
export function useCardFreezing(refetchCards: () => Promise<unknown>) {
  const [isRefetching, setRefetching] = useState(false)

  async function waitForNewState() {
    setRefetching(true)
    await Promise.all([refetchCards(), new Promise(resolve => setTimeout(resolve, DOUBLE_PRESS))])
    setRefetching(false)
  }
  const handlers = {
    onSuccessHandler: waitForNewState,
    // Without a response, the card may have been frozen or unfrozen all the same.
    onErrorHandler(error: unknown) {
      showError(error)
      return waitForNewState()
    },
    onTwoFactorAuthErrorHandler: waitForNewState,
  }
  const freezing = useFreezeCardApi(handlers)
  const unfreezing = useUnFreezeCardApi(handlers)

  return {
    isBusy: freezing.isLoading || unfreezing.isLoading || isRefetching,
    handleFreezeCard: (id: string) => freezing.freezeCard({ id }),
    handleUnFreezeCard: (id: string) => unfreezing.unFreezeCard({ id }),
  }
}
