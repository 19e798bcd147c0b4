import { useEffect, useState } from 'react'

/** Becomes true `delay` milliseconds after the component has mounted. */
export function useHasElapsed(delay: number) {
  const [hasElapsed, setHasElapsed] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setHasElapsed(true), delay)
    return () => clearTimeout(timer)
  }, [delay])

  return hasElapsed
}
