import { useEffect, useState } from 'react'
import { restartForNewWindow } from '@/platform/appRestart'
import { App } from './App'

let isLaunched = false

/**
 * A phone can close the app's window and open a new one while the JavaScript keeps running: Android when the font size
 * changes, iOS to save memory. The user would still be signed in there, without entering the PIN. So a new window
 * restarts the app.
 */
export function Launch() {
  const [isFirst] = useState(() => !isLaunched)
  useEffect(() => {
    if (isFirst) isLaunched = true
    else restartForNewWindow()
  }, [isFirst])
  return isFirst ? <App /> : null
}
