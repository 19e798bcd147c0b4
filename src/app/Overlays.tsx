import { Fragment } from 'react'
import { DevMenu } from '@/features/dev-tools/DevMenu'
import { LaunchArguments } from '@/services/storage/launchArguments'
import { BottomSheetModalWrapper } from '@/ui/messageSheet/BottomSheetModalWrapper'
import { ToastHost } from '@/ui/toasts/ToastHost'
import { ToastLayer } from '@/ui/toasts/ToastLayer'
import { useHasElapsed } from './useHasElapsed'

/** `ToastLayer` can open a separate window, which end-to-end tests can't see. */
const ToastFrame = LaunchArguments.value().isE2E ? Fragment : ToastLayer

/** In milliseconds. The first screen renders in this time. It is too short for a noticeable delay of a message. */
const MOUNT_DELAY = 400

/** Everything that can cover any screen. It mounts after the first screen, and then shows messages from before, too. */
export function Overlays() {
  const isMounted = useHasElapsed(MOUNT_DELAY)

  return (
    isMounted && (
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
