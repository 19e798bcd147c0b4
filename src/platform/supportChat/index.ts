import { showAlert } from '@/platform/dialogs'
import { settings } from '@/platform/settings'

interface ChatUser {
  userId: string
  email: string
}

/** Who the stand-in was told about; tests read it. */
export const supportChatMemory = { user: undefined as ChatUser | undefined }

/** The chat service gives its messenger only as an SDK of its own, which this build does not hold. */
export const supportChat = {
  identify(user: ChatUser): void {
    supportChatMemory.user = user
  },
  /** Opens the messenger over whatever is shown. */
  open(): void {
    const explanation = `There is no support chat in this build. Please write to ${settings.SUPPORT_EMAIL}.`
    showAlert('Support chat', explanation, [{ text: 'Close' }], { cancelable: true })
  },
  logout(): void {
    supportChatMemory.user = undefined
  },
}
