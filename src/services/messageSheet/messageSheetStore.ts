import type { ReactElement, ReactNode } from 'react'
import { create } from 'zustand'
import { errorText } from '@/services/api/errorText'
import { lock } from '@/services/session/lock'
import { createSelectors } from '@/services/store/createSelectors'

type MessageType = 'success' | 'error' | 'confirmation' | 'warning' | 'waiting' | (string & {})

/** A button for the message sheet. The sheet renders it as it is, but with its own `onPress`. */
export type SheetButton = ReactElement<{ onPress?: () => unknown; onAnimationComplete?: () => unknown }>

/** What the message sheet shows, and what happens when it closes. */
export interface BottomSheetMessage {
  /** Selects the icon. Any other value shows none. */
  type: MessageType | undefined
  /** The title. */
  message: string | undefined
  subMessage: string
  /**
   * Runs after the sheet has closed, but not if another message replaced this one before the sheet began to close. See
   * also `onBackdropPress`.
   */
  onDismissAction: (() => unknown) | undefined
  /** A press on it only closes the sheet. Put what follows into `onDismissAction`. */
  ctaButton: SheetButton | undefined
  /** A press on one of them closes the sheet and runs the `onPress` of the button. */
  confirmationButtons: SheetButton[] | undefined
  /**
   * Runs after a press on the backdrop. If it is set, even to an empty function, `onDismissAction` doesn't run after a
   * press on the backdrop or on a confirmation button.
   */
  onBackdropPress: (() => unknown) | undefined
  /** The sheet doesn't close by itself after some seconds. */
  disableTimer: boolean
  /** Rendered instead of the icon, the texts and the buttons. */
  customChildren: ReactNode
  hideCloseButton: boolean | undefined
  /** Neither a press on the backdrop nor dragging closes the sheet. */
  disableDismiss: boolean | undefined
}

/** What callers pass. Every field is optional, and `subMessage` can be any caught error. */
export type MessageRequest = Partial<Omit<BottomSheetMessage, 'subMessage'>> & { subMessage?: unknown }

interface MessageSheetState {
  isVisibleWithContent: BottomSheetMessage | false | null
  isVisibleWithComponent: ReactElement | null
  /** The only message that shows while the PIN is due. The two above wait until the user has entered the PIN. */
  loginMessage: BottomSheetMessage | null
  showModalWithMessage: (message: MessageRequest) => void
  /** Only for messages of the login: they show at once, even above the PIN screen. */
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
 * The message sheet that all screens share:
 *
 *     const showModalWithMessage = useBottomSheetModal.use.showModalWithMessage()
 *     showModalWithMessage({ type: 'error', message: 'Error', subMessage: error })
 *
 * While the PIN is due, new messages wait until the user has entered it. To close the sheet, call `dismissAll` of the
 * sheet library. The `reset…` functions close it without running `onDismissAction`.
 */
export const useBottomSheetModal = createSelectors(
  create<MessageSheetState>((set, get) => ({
    isVisibleWithContent: false,
    isVisibleWithComponent: null,
    loginMessage: null,
    // Removes the component, because it would cover the new message.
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
