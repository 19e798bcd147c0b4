import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'

/** Route parameters of the wallet backup screen. */
export interface CloudBackupRouteParams {
  /** "modal" opens the screen as a modal, anything else as a card. */
  presentation?: string
  /** "recovery" when the wallet's key share is missing on this device. */
  flow?: string
}

export interface EnterBackupPasswordParams {
  presentation?: string
  /** Without a flow, the page restores the wallet with the typed password before it calls `onPasswordSuccess`. */
  flow?: 'recovery' | 'passwordConfirmation'
  /** `close` closes the password page, if it is still in front. */
  onPasswordSuccess: (password: string, close: () => void) => unknown
  /** Runs when the wallet was restored, but the biometric check after that failed. */
  onPasswordFail: () => unknown
}

/** Opens the page where the customer types the backup password. The page stays open until the caller closes it. */
export const askBackupPassword = (params: EnterBackupPasswordParams) =>
  navigate(ROUTES.MAGIC_WALLET_ENTER_BACKUP_PASSWORD, params)

/** Like `askBackupPassword`, but closes the page after the first accepted password. A second tap is ignored. */
export function askBackupPasswordOnce({ onPasswordSuccess, ...params }: EnterBackupPasswordParams) {
  let isAccepted = false
  askBackupPassword({
    ...params,
    onPasswordSuccess: (password, close) => {
      if (isAccepted) return undefined
      isAccepted = true
      close()
      return onPasswordSuccess(password, close)
    },
  })
}
