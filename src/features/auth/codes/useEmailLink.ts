import { useRef } from 'react'
import { stripQueryString } from '@/platform/stripQueryString'
import { actionOf, getPinQueryParams, getQueryParams } from '@/services/links/linkAddress'
import { logger } from '@/services/log/logger'
import { showError, showLoginError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { lock } from '@/services/session/lock'
import { postVerifyOtp } from '../authApi'
import {
  AUTH_DEEPLINK_FEATURE_TYPES,
  LOGIN_FLOW_ENUM,
  TWO_FA_OTP_CHANNEL_ENUM,
  type TwoFactorAuthProps,
  type VerifyEmailFlow,
} from '../authModel'
import { useLoginUser } from '../login/useLoginUser'

/** What the code screen knows of the mail that it waits for. */
interface MailParams {
  email?: string
  twoFactorAuthProps?: TwoFactorAuthProps
  onTokenReceived?: (token: string) => unknown
}

interface EmailLink {
  feature?: VerifyEmailFlow
  /** Carries a one-time token behind its question mark. */
  url: string
  params: MailParams
  /** Whether the screen that waits for the mail is still the one whose mail this is. */
  isAwaited?: () => boolean
}

/** Does what the button in an e-mail promises, in place of the code typed from it. */
export function useEmailLink() {
  const moves = useScreenNavigation()
  /** The one that runs. A mail serves once, but its button can be pressed again meanwhile. */
  const login = useRef<TwoFactorAuthProps>(undefined)
  const end = () => {
    login.current = undefined
  }
  const { loginUser } = useLoginUser({
    flow: LOGIN_FLOW_ENUM.TWO_FACTOR_AUTH,
    // Also one that comes to nothing: the next mail may bring another.
    onSuccessHandler: answer => Promise.resolve(login.current?.on2FaSuccess(answer)).finally(end),
    onErrorHandler(error) {
      end()
      showLoginError(error)
    },
  })

  async function verifyEmail(token: string, email?: string) {
    const answer = await postVerifyOtp({ token, email })
    // The code of the mail is used up, so "Back" must not lead to this screen.
    if (answer.data?.email) moves.replace(ROUTES.EnterPhone, { email: answer.data.email })
    else showError(answer.error?.message)
  }

  async function confirm(feature: VerifyEmailFlow, token: string, params: MailParams) {
    try {
      switch (feature) {
        case '2FA': {
          if (login.current) return
          login.current = params.twoFactorAuthProps
          const { email = '', pin = '' } = login.current ?? {}
          return loginUser({ email, pin, otpChannel: TWO_FA_OTP_CHANNEL_ENUM.EMAIL, otpToken: token })
        }
        case 'VerifyOtp':
          return await verifyEmail(token, params.email)
        case '2FA_GENERIC':
          return await params.onTokenReceived?.(token)
        case 'ResetPin':
          return navigate(ROUTES.SetPin, { email: params.email ?? '', pinToken: token })
      }
    } catch (error) {
      // Pressed twice it is refused the second time, when the customer has gone on.
      void logger.recordError({ error, tag: 'triggerActionForEmailButton' })
    }
  }

  function triggerAction({
    feature = AUTH_DEEPLINK_FEATURE_TYPES.VerifyOtp,
    url,
    params,
    isAwaited,
  }: EmailLink) {
    // Opens a place in the app, and may come while the mail is awaited: its query is no token.
    if (actionOf(getQueryParams(url))) return
    logger.info(`deeplink for Email Button received ${stripQueryString(url)} and opening it`)
    const token = getPinQueryParams(url)
    if (!token) return

    // While the PIN is due nothing is confirmed but its own login, whoever has opened the mail.
    const isLogin = feature === AUTH_DEEPLINK_FEATURE_TYPES.TwoTactorAuth
    lock.run({ kind: isLogin ? 'login' : 'change' }, () => {
      if (isAwaited?.() ?? true) void confirm(feature, token, params)
    })
  }

  return { triggerAction }
}
