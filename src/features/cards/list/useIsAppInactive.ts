import { useEffect, useState } from 'react'
import { currentAppState, onAppStateChange } from '@/platform/appState'

/** Phones keep a picture of an app that is left: what must not be in it is not drawn meanwhile. */
export function useIsAppInactive() {
  const [isAway, setAway] = useState(() => currentAppState() !== 'active')
  useEffect(() => onAppStateChange(state => setAway(state !== 'active')), [])
  return isAway
}
