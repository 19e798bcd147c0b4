import { useEffect, useEffectEvent, useState } from 'react'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import type { LoadState } from './loadStates'

interface PressProps {
  /** The data that the press needs. If it is missing, the press acts at once. */
  requires?: LoadState
  /** If it returns a promise, the press waits until that has settled. */
  onPress: () => unknown
}

/**
 * Delays a press while its data is in flight. Otherwise the press would lead to the screen for a customer who has
 * nothing, for example to an identity check although the customer is verified.
 */
export function usePressWhenLoaded({ requires, onPress }: PressProps) {
  const isLoaded = requires?.isLoaded ?? true
  const { run } = useScreenNavigation()
  const [stage, setStage] = useState<'idle' | 'loading' | 'finished' | 'acting'>('idle')

  function act() {
    const action = onPress()
    if (!(action instanceof Promise)) return
    setStage('acting')
    void action.finally(() => setStage('idle'))
  }

  const finish = useEffectEvent(() => {
    setStage('idle')
    run(act)
  })
  // Everything required can be loaded before all requests are done, because one response can make another needless: a
  // customer with a card needs no identity check.
  const isDone = stage === 'finished' || (stage === 'loading' && isLoaded)
  useEffect(() => {
    if (isDone) queueMicrotask(() => finish())
  }, [isDone])

  function press() {
    const response = isLoaded ? undefined : requires?.response()
    if (!response) return act()
    setStage('loading')
    const end = () => setStage(now => (now === 'loading' ? 'finished' : now))
    // The components get the new data one tick after the response.
    void response.finally(() => setTimeout(end))
  }
  return { press, isWaiting: stage !== 'idle' }
}
