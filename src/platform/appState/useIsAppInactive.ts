import { useEffect, useState } from 'react'
import { currentAppState, onAppStateChange } from '.'

/**
 * iPhones take a picture of an app that goes to the background. Screens use this hook to hide secrets from that
 * picture. On Android this would be too late, so `plugins/withoutRecentsPicture.js` forbids the picture there.
 */
export function useIsAppInactive() {
  const [isInactive, setInactive] = useState(() => currentAppState() !== 'active')
  useEffect(() => onAppStateChange(state => setInactive(state !== 'active')), [])
  return isInactive
}
