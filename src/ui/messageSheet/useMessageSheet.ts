import { useBottomSheetModalInternal, type BottomSheetProps } from '@gorhom/bottom-sheet'
import { useEffect, useRef } from 'react'
import { sendToSheet, startSheet, useSheetState } from './sheetController'

type SheetStack = NonNullable<ReturnType<typeof useBottomSheetModalInternal>>

const NAME = 'message-sheet'

/** What the stack of the sheet library asks of a sheet. */
const stackedSheet = {
  current: {
    dismiss: () => sendToSheet({ type: 'closeAsked' }),
    minimize() {},
    restore() {},
    status: { current: undefined },
  },
} as unknown as Parameters<SheetStack['mountSheet']>[1]

/**
 * Runs the message sheet while its host is mounted.
 *
 * The sheet enters the library's stack itself, so that "dismiss all" reaches it from the moment it is asked
 * for. The library's own modal enters a frame later and forgets a dismissal that comes before its first
 * layout: a "waiting" message that nobody can close would stay.
 */
export function useMessageSheet() {
  const { hostName, mountSheet, unmountSheet } = useBottomSheetModalInternal() as SheetStack
  const sheet = useRef<{ forceClose: () => void }>(null)
  const { phase, opening, shown } = useSheetState()

  useEffect(() => {
    const stopStacking = useSheetState.subscribe((now, before) => {
      if (now.opening !== before.opening) mountSheet(NAME, stackedSheet, 'push')
      else if (now.phase === 'closed') unmountSheet(NAME)
    })
    const stopSheet = startSheet(() => sheet.current?.forceClose())
    return () => {
      stopSheet()
      stopStacking()
    }
  }, [mountSheet, unmountSheet])

  const onAnimate: BottomSheetProps['onAnimate'] = (_, toIndex) =>
    sendToSheet({ type: toIndex < 0 ? 'leaving' : 'entering' })

  return { hostName, sheet, isShown: phase !== 'closed', opening, shown, onAnimate }
}
