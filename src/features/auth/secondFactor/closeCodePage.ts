import { goBack } from '@/services/navigation/navigate'
import { pageUnderLogin } from '@/services/navigation/pinScreen'
import { ROUTES } from '@/services/navigation/routes'
import { lock } from '@/services/session/lock'
import { TWO_FA_GENERIC_FLOW_ENUM } from '../authModel'

/** The page of a mailed code stays open when its request has succeeded: whoever sent that closes it. */
export const closeCodePage = (screenId: string) =>
  lock.run({ kind: 'change' }, () => {
    const page = pageUnderLogin()
    const { id } = (page?.params ?? {}) as { id?: string }
    if (page?.name === ROUTES.VerifyEmail && id === screenId) goBack()
  })

/** Past the page on which the new PIN was typed, and after a PIN as the factor out of the security settings too. */
export const closePinPages = (factor?: string) =>
  lock.run({ kind: 'change' }, () => {
    const pages = [ROUTES.SetPin, ...(factor === TWO_FA_GENERIC_FLOW_ENUM.PIN_CODE ? [ROUTES.SECURITY] : [])]
    for (const page of pages) {
      if (pageUnderLogin()?.name !== page) return
      goBack()
    }
  })
