import { useEffect } from 'react'
import { device } from '@/platform/device'
import { statusBar } from '@/platform/statusBar'

/** On iOS a modal lies on a dark ground. */
export function usePageStatusBar(isModal: boolean) {
  useEffect(() => {
    statusBar.setStyle(isModal && device.os === 'ios' ? 'light-content' : 'dark-content')
  }, [isModal])
}
