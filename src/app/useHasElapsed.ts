import { useEffect, useState } from 'react'

/** Becomes true `delay` milliseconds after the component has mounted. */
export function useHasElapsed(delay: number) {
  const [isLater, setIsLater] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setIsLater(true), delay)
    return () => clearTimeout(timer)
  }, [delay])

  return isLater
}
