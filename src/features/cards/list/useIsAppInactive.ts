import { useEffect, useState } from 'react'
import { currentAppState, onAppStateChange } from '@/platform/appState'

/**
 * Phones take a picture of an app that goes to the background. Screens use this hook to hide secrets from that picture.
 */
export function useIsAppInactive() {
  const [isInactive, setInactive] = useState(() => currentAppState() !== 'active')
  useEffect(() => onAppStateChange(state => setInactive(state !== 'active')), [])
  return isInactive
}
