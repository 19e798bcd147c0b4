import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { SecondFactorActions } from './secondFactor/handleTwoFactorAuthGenericFlows'
import type { EnterPhoneParams, VerifyPhoneParams } from './codes/phoneParams'
import { Stories } from './welcome/Stories'
import type { AccountAuthenticatorParams } from './welcome/useAccountAuthenticator'
import type { SetPinParams } from './pin/useSetPin'
import type { EnterPinParams } from './pin/useEnterPin'
import type { VerifyEmailParams } from './codes/verifyEmailParams'

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    Account_Authenticator: AccountAuthenticatorParams
    EnterPin: EnterPinParams
    VerifyEmail: VerifyEmailParams
    EnterPhone: EnterPhoneParams
    VerifyPhone: VerifyPhoneParams
    SetPin: SetPinParams
    Re_Authenticate: { onCodeSuccess?: () => unknown }
    TWO_FACTOR_AUTH_PIN_CODE: Pick<SecondFactorActions, 'onCodeEntered'>
  }
}

const enterPin = () => import('./pin/EnterPin').then(module => module.EnterPin)

export const authScreens: ScreenTable = {
  // The first page is part of the first bundle, so it needs no lazy import.
  [ROUTES.Stories]: async () => Stories,
  [ROUTES.Account_Authenticator]: () =>
    import('./welcome/AccountAuthenticator').then(module => module.AccountAuthenticator),
  [ROUTES.EnterPin]: enterPin,
  [ROUTES.Login]: enterPin,
  [ROUTES.VerifyEmail]: () => import('./codes/VerifyEmail').then(module => module.VerifyEmail),
  [ROUTES.EnterPhone]: () => import('./codes/EnterPhone').then(module => module.EnterPhone),
  [ROUTES.VerifyPhone]: () => import('./codes/VerifyPhone').then(module => module.VerifyPhone),
  [ROUTES.SetPin]: () => import('./pin/SetPin').then(module => module.SetPin),
  [ROUTES.Re_Authenticate]: () => import('./pin/ReAuthenticate').then(module => module.ReAuthenticate),
  [ROUTES.TWO_FACTOR_AUTH_PIN_CODE]: () =>
    import('./secondFactor/TwoFactorPinCode').then(module => module.TwoFactorPinCode),
}
