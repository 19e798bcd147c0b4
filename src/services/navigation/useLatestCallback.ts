import { useEffect, useRef, useState } from 'react'

/**
 * Makes a callback for the parameters of another screen. That screen keeps the function with which it was opened, while
 * this screen renders again with new values. So the returned function never changes, and calls the latest `callback`.
 */
export function useLatestCallback<Arguments extends unknown[]>(callback: (...given: Arguments) => void) {
  const latest = useRef(callback)
  useEffect(() => {
    latest.current = callback
  })
  const [run] = useState(
    () =>
      (...given: Arguments) =>
        latest.current(...given),
  )
  return run
}
