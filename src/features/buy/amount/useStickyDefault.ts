import { useState } from 'react'

/**
 * A choice that somebody finds made. It is the first default there is, and stays so whatever is loaded anew, until
 * another one is chosen.
 */
export function useStickyDefault<Value extends object>(first: Value | undefined) {
  const [chosen, choose] = useState<Value>()
  if (!chosen && first) choose(first)
  return [chosen ?? first, choose] as const
}
