import { goBack } from '@/services/navigation/navigate'
import { pageUnderLogin } from '@/services/navigation/pinScreen'
import { ROUTES } from '@/services/navigation/routes'
import { lock } from '@/services/session/lock'

/** The page of a mailed code stays open when its request has succeeded: whoever sent that closes it. */
export const closeCodePage = (screenId: string) =>
  lock.run({ kind: 'change' }, () => {
    const page = pageUnderLogin()
    const { id } = (page?.params ?? {}) as { id?: string }
    if (page?.name === ROUTES.VerifyEmail && id === screenId) goBack()
  })

/** Back to where a change of the PIN was begun, past the pages on which the old and the new one were typed. */
export const closePinPages = () =>
  lock.run({ kind: 'change' }, () => {
    for (let left = 2; left > 0 && pageUnderLogin()?.name === ROUTES.SetPin; left--) goBack()
  })
