import { useLayoutEffect, useState } from 'react'

/**
 * Has a screen's first frame show what its layout effects have put into stores. By themselves components hear of a
 * store's changes only after that frame; a change of state has them listen before it.
 */
export function useRerenderBeforePaint() {
  const [, setIsMounted] = useState(false)
  // oxlint-disable-next-line react-hooks/set-state-in-effect -- drawing twice before the frame is the purpose
  useLayoutEffect(() => setIsMounted(true), [])
}
