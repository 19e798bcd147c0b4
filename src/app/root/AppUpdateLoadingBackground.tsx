import { useEffect } from 'react'
import { navigate } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { AppLoading } from './AppLoading'

/** The page under the update offer. It opens the offer as soon as the navigation is ready. */
export function AppUpdateLoadingBackground() {
  useEffect(() => {
    const stop = navigationRef.addListener('state', open)
    function open() {
      if (!navigationRef.isReady()) return
      stop()
      navigate(ROUTES.AppUpdate)
    }
    open()
    return stop
  }, [])

  return <AppLoading />
}
