import { useBottomSheetModal, useBottomSheetModalInternal, type BottomSheetProps } from '@gorhom/bottom-sheet'
import { useEffect, useRef } from 'react'
import type { SheetEvent } from '@/services/messageSheet/sheetMachine'
import { lock } from '@/services/session/lock'
import { sendToSheet, startSheet, useSheetState } from './sheetController'

type SheetStack = NonNullable<ReturnType<typeof useBottomSheetModalInternal>>
type State = ReturnType<typeof useSheetState.getState>

const NAME = 'message-sheet'

/** The interface that the sheet library's stack expects. */
const stackedSheet = {
  current: {
    dismiss: () => sendToSheet({ type: 'closedByCaller' }),
    minimize() {},
    restore() {},
    status: { current: undefined },
  },
} as unknown as Parameters<SheetStack['mountSheet']>[1]

/** A flow can also close a message that is still waiting for the PIN. */
const canBeClosed = ({ phase, waiting }: State) =>
  phase !== 'closed' || Boolean(waiting?.message || waiting?.component)

/**
 * Runs the message sheet while its host is mounted.
 *
 * The hook adds the sheet to the library's stack itself, so that "dismiss all" works from the moment the sheet is
 * requested. The library's own modal enters the stack one frame later, and ignores a dismissal before its first layout.
 * A "waiting" message that the user can't close would then stay open.
 */
export function useMessageSheet() {
  const { hostName, mountSheet, unmountSheet } = useBottomSheetModalInternal() as SheetStack
  const { dismissAll } = useBottomSheetModal()
  const sheet = useRef<{ forceClose: () => void }>(null)
  const { phase, opening, shown, isDragged } = useSheetState()

  useEffect(() => {
    const enterStack = () => mountSheet(NAME, stackedSheet, 'push')
    const stopStacking = useSheetState.subscribe((now, before) => {
      if (!canBeClosed(now)) unmountSheet(NAME)
      else if (now.opening !== before.opening || !canBeClosed(before)) enterStack()
    })
    const stopSheet = startSheet(() => sheet.current?.forceClose())
    // Any other sheet would cover the PIN screen. The message sheet itself is already closed.
    const stopClosing = lock.onChange(isPinDue => {
      if (!isPinDue) return
      unmountSheet(NAME)
      dismissAll()
      if (canBeClosed(useSheetState.getState())) enterStack()
    })
    return () => {
      stopClosing()
      stopSheet()
      stopStacking()
    }
  }, [mountSheet, unmountSheet, dismissAll])

  /** A sheet that was removed may still report the end of its animation. The next sheet must not get that event. */
  const sendFromThisSheet = (event: SheetEvent) => {
    if (useSheetState.getState().opening === opening) sendToSheet(event)
  }
  const onAnimate: BottomSheetProps['onAnimate'] = (_, toIndex) =>
    sendFromThisSheet({ type: toIndex < 0 ? 'leaving' : 'entering' })

  return {
    hostName,
    sheet,
    isShown: phase !== 'closed',
    isClosing: phase === 'closing',
    canBeDragged: phase !== 'closing' || isDragged,
    opening,
    shown,
    onAnimate,
    onClose: () => sendFromThisSheet({ type: 'closed' }),
  }
}
