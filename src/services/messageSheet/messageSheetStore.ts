import type { ReactElement, ReactNode } from 'react'
import { create } from 'zustand'
import { errorText } from '@/services/api/errorText'
import { lock } from '@/services/session/lock'
import { createSelectors } from '@/services/store/createSelectors'

type MessageType = 'success' | 'error' | 'confirmation' | 'warning' | 'waiting' | (string & {})

/** A button of the message sheet: the sheet draws it as it is, with a press action of the sheet's own. */
export type SheetButton = ReactElement<{ onPress?: () => unknown; onAnimationComplete?: () => unknown }>

/** What the message sheet shows and what happens around it. */
export interface BottomSheetMessage {
  /** Picks the icon; any other value shows none. */
  type: MessageType | undefined
  /** The title. */
  message: string | undefined
  subMessage: string
  /** Runs after the sheet has closed; see `sheetMachine.ts` for the one exception. */
  onDismissAction: (() => unknown) | undefined
  /** Pressing it only closes the sheet: what follows belongs in `onDismissAction`. */
  ctaButton: SheetButton | undefined
  /** Each closes the sheet and then runs its own press action. */
  confirmationButtons: SheetButton[] | undefined
  /** Given, even as an empty action, it keeps `onDismissAction` from following a press on the backdrop or a confirmation button. */
  onBackdropPress: (() => unknown) | undefined
  /** The sheet stays until somebody closes it. */
  disableTimer: boolean
  /** Drawn instead of the icon, texts and buttons. */
  customChildren: ReactNode
  hideCloseButton: boolean | undefined
  /** Neither a press on the backdrop nor dragging closes the sheet. */
  disableDismiss: boolean | undefined
}

/** What a caller passes: nothing is required, and a failure record may be handed over as it came. */
export type MessageRequest = Partial<Omit<BottomSheetMessage, 'subMessage'>> & { subMessage?: unknown }

interface MessageSheetState {
  isVisibleWithContent: BottomSheetMessage | false | null
  isVisibleWithComponent: ReactElement | null
  /** Shown while the PIN is due, when the two above wait for it. */
  loginMessage: BottomSheetMessage | null
  showModalWithMessage: (message: MessageRequest) => void
  /** For the login itself: shows at once, also over the PIN screen. */
  showLoginMessage: (message: MessageRequest) => void
  showModalWithComponent: (component: ReactElement) => void
  resetIsVisibleWithContent: () => void
  resetIsVisibleWithComponent: () => void
}

const normalise = (request: MessageRequest): BottomSheetMessage => ({
  type: request.type,
  message: request.message,
  subMessage: errorText(request.subMessage),
  onDismissAction: request.onDismissAction,
  ctaButton: request.ctaButton,
  confirmationButtons: request.confirmationButtons,
  onBackdropPress: request.onBackdropPress,
  disableTimer: request.disableTimer ?? false,
  customChildren: request.customChildren,
  hideCloseButton: request.hideCloseButton,
  disableDismiss: request.disableDismiss,
})

/**
 * The app's one message sheet, shared by every screen:
 *
 *     const showModalWithMessage = useBottomSheetModal.use.showModalWithMessage()
 *     showModalWithMessage({ type: 'error', message: 'Error', subMessage: error })
 *
 * While the PIN is due, a message waits for it. The reset operations only clear the slots. To close the sheet, call
 * `dismissAll` of the sheet library.
 */
export const useBottomSheetModal = createSelectors(
  create<MessageSheetState>((set, get) => ({
    isVisibleWithContent: false,
    isVisibleWithComponent: null,
    loginMessage: null,
    // A component in front would hide the message for good: the newer one is shown.
    showModalWithMessage: request =>
      set({ isVisibleWithContent: normalise(request), isVisibleWithComponent: null }),
    showLoginMessage: request => {
      if (lock.isPinDue()) set({ loginMessage: normalise(request) })
      else get().showModalWithMessage(request)
    },
    showModalWithComponent: component => set({ isVisibleWithComponent: component }),
    resetIsVisibleWithContent: () => set({ isVisibleWithContent: null }),
    resetIsVisibleWithComponent: () => set({ isVisibleWithComponent: null }),
  })),
)
