import { useEffect, useEffectEvent } from 'react'
import { onEscape, onHardwareBack } from '.'
import { openLayers } from './openLayers'

/**
 * While the calling component is mounted, the back button and the Escape key call `close`, and do not reach the page
 * below.
 */
export function useCloseOnBack(close: () => void) {
  const onBack = useEffectEvent(() => {
    close()
    return true
  })
  useEffect(() => onHardwareBack(() => onBack()), [])
  useEffect(() => onEscape(() => void onBack()), [])
  useEffect(() => openLayers.add(), [])
}
