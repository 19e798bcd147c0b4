import { useEffect, useState } from 'react'

/** Becomes true so many milliseconds after the first drawing. */
export function useHasElapsed(delay: number) {
  const [isLater, setIsLater] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setIsLater(true), delay)
    return () => clearTimeout(timer)
  }, [delay])

  return isLater
}
