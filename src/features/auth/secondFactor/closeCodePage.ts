import { goBack } from '@/services/navigation/navigate'
import { pageUnderLogin } from '@/services/navigation/pinScreen'
import { ROUTES } from '@/services/navigation/routes'
import { lock } from '@/services/session/lock'
import { TWO_FA_GENERIC_FLOW_ENUM } from '../authModel'

/** The page for the emailed code doesn't close itself after a success. The module that sent the request calls this. */
export const closeCodePage = (screenId: string) =>
  lock.run({ kind: 'change' }, () => {
    const page = pageUnderLogin()
    const { id } = (page?.params ?? {}) as { id?: string }
    if (page?.name === ROUTES.VerifyEmail && id === screenId) goBack()
  })

/** Closes the page of the new PIN. After a PIN as second factor it also closes the security settings. */
export const closePinPages = (factor?: string) =>
  lock.run({ kind: 'change' }, () => {
    const pages = [ROUTES.SetPin, ...(factor === TWO_FA_GENERIC_FLOW_ENUM.PIN_CODE ? [ROUTES.SECURITY] : [])]
    for (const page of pages) {
      if (pageUnderLogin()?.name !== page) return
      goBack()
    }
  })
