import { useRef } from 'react'
import { useOnFocus } from './useOnFocus'
import { useScreenNavigation } from './useScreenNavigation'

/**
 * Runs steps as soon as the screen is in front, after the right PIN where one is due: at once, or when the customer is
 * back from another screen. There the newest steps take the place of earlier ones.
 */
export function useWhenInFront(): (steps: () => void) => void {
  const { run } = useScreenNavigation()
  const waiting = useRef<() => void>(undefined)

  const runWaiting = () =>
    run(() => {
      const steps = waiting.current
      waiting.current = undefined
      steps?.()
    })
  useOnFocus(runWaiting)

  return steps => {
    waiting.current = steps
    runWaiting()
  }
}
