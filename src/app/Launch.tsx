import { useEffect, useState } from 'react'
import { restartForNewWindow } from '@/platform/appRestart'
import { App } from './App'

let isLaunched = false

/**
 * A phone can close the app's window and open another while the script runs on: Android for another size of its
 * fonts, iOS to save memory. Whoever comes back would be let in without the PIN, so the new window begins a new run.
 */
export function Launch() {
  const [isFirst] = useState(() => !isLaunched)
  useEffect(() => {
    if (isFirst) isLaunched = true
    else restartForNewWindow()
  }, [isFirst])
  return isFirst ? <App /> : null
}
