import { useState } from 'react'

/**
 * A choice that starts with a default. The first default that loads stays, even if later data brings another one, until
 * the customer chooses something else.
 */
export function useStickyDefault<Value extends object>(first: Value | undefined) {
  const [chosen, choose] = useState<Value>()
  if (!chosen && first) choose(first)
  return [chosen ?? first, choose] as const
}
