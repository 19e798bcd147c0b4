import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'

/** What the wallet backup screen is opened with. */
export interface CloudBackupRouteParams {
  /** "modal" makes it a modal, anything else a card. */
  presentation?: string
  /** "recovery": the wallet's key share is missing on this device. */
  flow?: string
}

export interface EnterBackupPasswordParams {
  presentation?: string
  /** Without one, the typed password restores the wallet before it is handed on. */
  flow?: 'recovery' | 'passwordConfirmation'
  /** `close` leaves the password page, if it is still in front. */
  onPasswordSuccess: (password: string, close: () => void) => unknown
  /** The biometric check after a restored wallet failed. */
  onPasswordFail: () => unknown
}

/** Asks the customer for the backup password. The page stays open: whoever asked closes it. */
export const askBackupPassword = (params: EnterBackupPasswordParams) =>
  navigate(ROUTES.MAGIC_WALLET_ENTER_BACKUP_PASSWORD, params)

/** As `askBackupPassword`, but the first accepted password closes the page: a second press finds it closing. */
export function askBackupPasswordOnce({ onPasswordSuccess, ...params }: EnterBackupPasswordParams) {
  let isAnswered = false
  askBackupPassword({
    ...params,
    onPasswordSuccess: (password, close) => {
      if (isAnswered) return undefined
      isAnswered = true
      close()
      return onPasswordSuccess(password, close)
    },
  })
}
