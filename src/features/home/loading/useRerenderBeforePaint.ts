import { useLayoutEffect, useState } from 'react'

/**
 * Makes the first frame of a screen show what its layout effects have written into stores. Components subscribe to a
 * store only after the first paint, so they would show the change one frame later. Setting a state in a layout effect
 * makes React run those subscriptions, and render again, before it paints.
 */
export function useRerenderBeforePaint() {
  const [, setIsMounted] = useState(false)
  // oxlint-disable-next-line react-hooks/set-state-in-effect -- rendering twice before the first paint is the purpose
  useLayoutEffect(() => setIsMounted(true), [])
}
