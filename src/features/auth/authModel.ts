/** The second factor that the server can demand for an ordinary request. */
export enum TWO_FA_GENERIC_FLOW_ENUM {
  EMAIL = 'EMAIL',
  SMS = 'SMS',
  PIN_CODE = 'PIN_CODE',
}

/** How the customer gets the second factor of a login. */
export enum TWO_FA_OTP_CHANNEL_ENUM {
  EMAIL = 'EMAIL',
  SMS = 'SMS',
  /** The one-time token of a social sign-in. */
  OAUTH = 'OAUTH',
}

export enum LOGIN_FLOW_ENUM {
  TWO_FACTOR_AUTH = '2FA',
  RE_AUTHENTICATE = 'RE_AUTHENTICATE',
}

export const VERIFY_EMAIL_FLOW_ENUM = { '2FA_GENERIC': '2FA_GENERIC' } as const

/** The purpose of the button in an email. */
export enum AUTH_DEEPLINK_FEATURE_TYPES {
  VerifyOtp = 'VerifyOtp',
  ResetPin = 'ResetPin',
  TwoTactorAuth = '2FA',
}

/** The purpose of the email code screen. Without one it belongs to the sign-up. */
export type VerifyEmailFlow = `${AUTH_DEEPLINK_FEATURE_TYPES}` | keyof typeof VERIFY_EMAIL_FLOW_ENUM

export const PIN_CELLS = 6

export interface LoginResponse {
  /** Access token: a JWT with its expiry time. */
  token: string
  refreshToken: string
}

export interface RegisterResponse {
  /** Sent back to the server together with the code from the email. */
  token: string
  pinOtp?: string
}

export interface SocialAuthResponse {
  /** The sign-in created a new account. */
  userCreated?: boolean
  email?: string
  /** Valid for one login. */
  otpToken?: string
}

export interface VerifyEmailResponse {
  email?: string
}

export interface RegisterPhoneResponse {
  otpCode?: string
}

export interface VerifyPhoneResponse {
  /** Needed to set the first PIN. */
  token: string
}

export interface LoginRequest {
  email: string
  pin: string
  otpChannel?: `${TWO_FA_OTP_CHANNEL_ENUM}`
  otpCode?: string
  otpToken?: string
}

export type SocialSignInPayload =
  | { provider: 'google'; payload: { idToken: string } }
  | { provider: 'apple'; payload: { authorizationCode: string; idToken: string } }

/** A login that needs a one-time code, and the callback for its success. */
export interface TwoFactorAuthProps {
  email: string
  pin: string
  on2FaSuccess: (response: LoginResponse) => unknown
}
