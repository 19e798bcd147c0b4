import { showAlert } from '@/platform/dialogs'
import { settings } from '@/platform/settings'

interface SupportChat {
  identify(user: { userId: string; email: string }): void
  /** Opens the messenger on top of the current screen. */
  open(): void
  /** Closes the messenger if it is open. */
  hide(): void
  logout(): void
}

/** The chat service offers its messenger only as an SDK, which this build does not contain. */
export const supportChat: SupportChat = {
  identify() {},
  open() {
    const explanation = `There is no support chat in this build. Please write to ${settings.SUPPORT_EMAIL}.`
    showAlert('Support chat', explanation, [{ text: 'Close' }], { cancelable: true })
  },
  hide() {},
  logout() {},
}
