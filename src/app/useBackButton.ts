import { useEffect } from 'react'
import { onHardwareBack } from '@/platform/hardwareBack'
import { goBack } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'

const mustStay = () => {
  const options = navigationRef.getCurrentOptions() as { gestureEnabled?: boolean } | undefined
  return options?.gestureEnabled === false
}

/**
 * Handles the back button of a phone or a browser, unless the current screen handles it itself. It goes back one
 * screen, except from a screen that must stay open. On the first screen it leaves the app.
 */
function onBack(): boolean {
  if (!navigationRef.isReady()) return false
  if (mustStay()) return true
  if (!navigationRef.canGoBack()) return false
  goBack()
  return true
}

export function useBackButton() {
  useEffect(() => onHardwareBack(onBack), [])
}
