import { useEffect, useEffectEvent } from 'react'
import { onHardwareBack } from '.'

/** While its caller is drawn, the back button closes that, and leaves the page below alone. */
export function useBackCloses(close: () => void) {
  const onBack = useEffectEvent(() => {
    close()
    return true
  })
  useEffect(() => onHardwareBack(() => onBack()), [])
}
