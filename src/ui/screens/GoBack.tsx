import { useEffect } from 'react'
import { goBack } from '@/services/navigation/navigate'

/** Stands in for a screen that was opened without what it works with. */
export function GoBack() {
  useEffect(() => goBack(), [])
  return null
}
