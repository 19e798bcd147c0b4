import { useEffect, useEffectEvent } from 'react'
import { onEscape, onHardwareBack } from '.'
import { openLayers } from './openLayers'

/** While its caller is drawn, the back button and the Escape key close that, and leave the page below alone. */
export function useCloseOnBack(close: () => void) {
  const onBack = useEffectEvent(() => {
    close()
    return true
  })
  useEffect(() => onHardwareBack(() => onBack()), [])
  useEffect(() => onEscape(() => void onBack()), [])
  useEffect(() => openLayers.add(), [])
}
