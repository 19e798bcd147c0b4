import { useEffect } from 'react'
import { device } from '@/platform/device'
import { statusBar } from '@/platform/statusBar'

/** On iOS a modal leaves a dark strip behind the status bar, which needs light text there. */
export function usePageStatusBar(isModal: boolean) {
  useEffect(() => {
    statusBar.setStyle(isModal && device.os === 'ios' ? 'light-content' : 'dark-content')
  }, [isModal])
}
