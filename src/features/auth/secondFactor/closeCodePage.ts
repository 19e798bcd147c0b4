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
