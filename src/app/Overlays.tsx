import { Fragment } from 'react'
import { DevMenu } from '@/features/dev-tools/DevMenu'
import { LaunchArguments } from '@/services/storage/launchArguments'
import { BottomSheetModalWrapper } from '@/ui/messageSheet/BottomSheetModalWrapper'
import { ToastHost } from '@/ui/toasts/ToastHost'
import { ToastLayer } from '@/ui/toasts/ToastLayer'
import { useHasElapsed } from './useHasElapsed'

/** The driver of the end-to-end tests does not see what lies in a window of its own. */
const ToastFrame = LaunchArguments.value().isE2E ? Fragment : ToastLayer

/** Too short to keep anybody waiting for a message. */
const FIRST_DRAWING = 400

/** What can lie over any screen. It comes after the first one; whatever was asked for meanwhile shows then. */
export function Overlays() {
  const isDue = useHasElapsed(FIRST_DRAWING)

  return (
    isDue && (
      <>
        <ToastFrame>
          <ToastHost />
        </ToastFrame>
        <BottomSheetModalWrapper />
        <DevMenu />
      </>
    )
  )
}
