import { useEffect } from 'react'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { openPortal } from '@/features/wallet/portalProvider'
import { useGetOrCreatePortalSigner } from '@/features/wallet/walletUnits'
import { logger } from '@/services/log/logger'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { lock } from '@/services/session/lock'
import type { LoginResponse } from '../authModel'
import { formatFirstName } from '../formatName'
import { forgetTimeAway, storedLogin } from '../login/storedLogin'
import { usePinLogin } from '../pin/usePinLogin'

/**
 * Asks a signed-in customer for the PIN again: the app after a while, or a screen before something delicate,
 * which it then does in `onCodeSuccess` with fresh tokens.
 */
export function useReAuthenticate() {
  const { onCodeSuccess } = useRouteParams<'Re_Authenticate'>()
  const isReAuthenticateWithSuccessAction = typeof onCodeSuccess === 'function'
  const verifiedName = useKycStore.use.userKycInfo()?.verifiedData?.info?.firstName

  const { getOrCreatePortalSigner } = useGetOrCreatePortalSigner({
    onSuccessHandler: signer => {
      const extras = { time: Date.now(), status: signer.status }
      logger.info('[PORTALHQ] re-authenticate Portal signer data:', extras)
      return openPortal(signer)
    },
    onErrorHandler: error => logger.error('Error getting re-authenticate portal signer', { error }),
  })

  function goOn(answer: LoginResponse) {
    storedLogin.setTokens(answer)
    lock.release()
    getOrCreatePortalSigner()
    if (isReAuthenticateWithSuccessAction) onCodeSuccess()
  }

  const pinLogin = usePinLogin({
    credentials: () => ({ email: storedLogin.email() ?? '' }),
    mayUseStoredPin: true,
    onSuccess: goOn,
  })

  useEffect(() => forgetTimeAway, [])

  return {
    ...pinLogin,
    headerTitle: isReAuthenticateWithSuccessAction
      ? 'Just to be safe'
      : `Hi ${formatFirstName(verifiedName)} 👋`,
    headerSubtitle: isReAuthenticateWithSuccessAction
      ? 'Enter your PIN code to perform this action'
      : 'Enter your PIN code to login',
    isReAuthenticateWithSuccessAction,
    handleBackButtonPress: goBack,
  }
}
