import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { SecondFactorActions } from './secondFactor/handleTwoFactorAuthGenericFlows'
import type { EnterPhoneParams, VerifyPhoneParams } from './screens/phoneParams'
import { Stories } from './screens/Stories'
import type { SetPinParams } from './screens/SetPin'
import type { EnterPinParams } from './screens/useEnterPin'
import type { VerifyEmailParams } from './screens/verifyEmailParams'

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    Account_Authenticator: { isLoginFlow?: boolean }
    EnterPin: EnterPinParams
    VerifyEmail: VerifyEmailParams
    EnterPhone: EnterPhoneParams
    VerifyPhone: VerifyPhoneParams
    SetPin: SetPinParams
    Re_Authenticate: { onCodeSuccess?: () => unknown }
    TWO_FACTOR_AUTH_PIN_CODE: Pick<SecondFactorActions, 'onCodeEntered'>
  }
}

const enterPin = () => import('./screens/EnterPin').then(module => module.EnterPin)

export const authScreens: ScreenTable = {
  // The very first page comes with the first bundle.
  [ROUTES.Stories]: async () => Stories,
  [ROUTES.Account_Authenticator]: () =>
    import('./screens/AccountAuthenticator').then(module => module.AccountAuthenticator),
  [ROUTES.EnterPin]: enterPin,
  [ROUTES.Login]: enterPin,
  [ROUTES.VerifyEmail]: () => import('./screens/VerifyEmail').then(module => module.VerifyEmail),
  [ROUTES.EnterPhone]: () => import('./screens/EnterPhone').then(module => module.EnterPhone),
  [ROUTES.VerifyPhone]: () => import('./screens/VerifyPhone').then(module => module.VerifyPhone),
  [ROUTES.SetPin]: () => import('./screens/SetPin').then(module => module.SetPin),
  [ROUTES.Re_Authenticate]: () => import('./screens/ReAuthenticate').then(module => module.ReAuthenticate),
  [ROUTES.TWO_FACTOR_AUTH_PIN_CODE]: () =>
    import('./screens/TwoFactorPinCode').then(module => module.TwoFactorPinCode),
}
