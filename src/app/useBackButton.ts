import { useEffect } from 'react'
import { onHardwareBack } from '@/platform/hardwareBack'
import { goBack } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'

const mustStay = () => {
  const options = navigationRef.getCurrentOptions() as { gestureEnabled?: boolean } | undefined
  return options?.gestureEnabled === false
}

/**
 * The back button of a phone or a browser, where the screen in front does not answer it: one screen back, but
 * not out of a page that has to be dealt with. On the first screen it leaves the app.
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
