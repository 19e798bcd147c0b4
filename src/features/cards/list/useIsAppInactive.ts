import { useEffect, useState } from 'react'
import { currentAppState, onAppStateChange } from '@/platform/appState'

/**
 * Phones take a picture of an app that goes to the background. Screens use this hook to hide secrets from that picture.
 */
export function useIsAppInactive() {
  const [isAway, setAway] = useState(() => currentAppState() !== 'active')
  useEffect(() => onAppStateChange(state => setAway(state !== 'active')), [])
  return isAway
}
