import { useRef } from 'react'
import { useOnFocus } from './useOnFocus'
import { useScreenNavigation } from './useScreenNavigation'

/**
 * Returns a function that runs steps as soon as this screen is in front: now, or when the user comes back from another
 * screen. If the PIN is due, the steps wait for it. New steps replace those that are still waiting.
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
