import { useEffect, useEffectEvent, useState } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import type { LoadState } from './loadStates'

interface AwaitedPress {
  /** What the press hangs on. Without it nothing. */
  requires?: LoadState
  onPress: () => unknown
}

/**
 * Has a press wait for the answers that it hangs on, and then go on as if they had been there. Without them it would
 * lead wherever somebody belongs who has nothing.
 */
export function usePressWhenLoaded({ requires, onPress }: AwaitedPress) {
  const isKnown = requires?.isLoaded ?? true
  const { run } = useScreenNavigation()
  const [stage, setStage] = useState<'still' | 'asking' | 'asked'>('still')

  const goOn = useEffectEvent(() => {
    setStage('still')
    run(() => void (isKnown ? onPress() : showError(undefined)))
  })
  // One answer can make another needless: who has a card needs no identity check.
  const isOver = stage === 'asked' || (stage === 'asking' && isKnown)
  useEffect(() => {
    if (isOver) queueMicrotask(() => goOn())
  }, [isOver])

  function press() {
    if (!requires || isKnown) return onPress()
    setStage('asking')
    // The home has asked already: a new request would only begin the wait anew.
    void requires
      .load({ joinsInFlight: true })
      .finally(() => setStage(now => (now === 'asking' ? 'asked' : now)))
  }
  return { press, isWaiting: stage !== 'still' }
}
