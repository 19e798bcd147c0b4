import { useBottomSheetModal, useBottomSheetModalInternal, type BottomSheetProps } from '@gorhom/bottom-sheet'
import { useEffect, useRef } from 'react'
import type { SheetEvent } from '@/services/messageSheet/sheetMachine'
import { lock } from '@/services/session/lock'
import { sendToSheet, startSheet, useSheetState } from './sheetController'

type SheetStack = NonNullable<ReturnType<typeof useBottomSheetModalInternal>>
type State = ReturnType<typeof useSheetState.getState>

const NAME = 'message-sheet'

/** What the stack of the sheet library asks of a sheet. */
const stackedSheet = {
  current: {
    dismiss: () => sendToSheet({ type: 'closedByCaller' }),
    minimize() {},
    restore() {},
    status: { current: undefined },
  },
} as unknown as Parameters<SheetStack['mountSheet']>[1]

/** A flow can also close what waits for the PIN. */
const canBeClosed = ({ phase, waiting }: State) =>
  phase !== 'closed' || Boolean(waiting?.message || waiting?.component)

/**
 * Runs the message sheet while its host is mounted.
 *
 * The sheet enters the library's stack itself, so that "dismiss all" reaches it from the moment it is asked
 * for. The library's own modal enters a frame later and forgets a dismissal that comes before its first
 * layout: a "waiting" message that nobody can close would stay.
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
    // Any other sheet would lie above the PIN screen. This one has been put away already.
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

  /** A sheet that was put away may still report its last movement. */
  const tell = (event: SheetEvent) => {
    if (useSheetState.getState().opening === opening) sendToSheet(event)
  }
  const onAnimate: BottomSheetProps['onAnimate'] = (_, toIndex) =>
    tell({ type: toIndex < 0 ? 'leaving' : 'entering' })

  return {
    hostName,
    sheet,
    isShown: phase !== 'closed',
    isClosing: phase === 'closing',
    canBeDragged: phase !== 'closing' || isDragged,
    opening,
    shown,
    onAnimate,
    onClose: () => tell({ type: 'closed' }),
  }
}
