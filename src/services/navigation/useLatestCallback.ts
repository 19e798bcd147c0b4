import { useEffect, useRef, useState } from 'react'

/**
 * A callback for the parameters of another screen. That screen keeps what it was opened with, while this one goes on
 * changing under it: the newest callback runs.
 */
export function useLatestCallback<Arguments extends unknown[]>(callback: (...given: Arguments) => void) {
  const newest = useRef(callback)
  useEffect(() => {
    newest.current = callback
  })
  const [run] = useState(
    () =>
      (...given: Arguments) =>
        newest.current(...given),
  )
  return run
}
