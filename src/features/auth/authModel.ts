/** The second factor that the server demands before it does what an ordinary request asks. */
export enum TWO_FA_GENERIC_FLOW_ENUM {
  EMAIL = 'EMAIL',
  SMS = 'SMS',
  PIN_CODE = 'PIN_CODE',
}

/** How the second factor of a login reaches the customer. */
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

/** What the button in an e-mail is for. */
export enum AUTH_DEEPLINK_FEATURE_TYPES {
  VerifyOtp = 'VerifyOtp',
  ResetPin = 'ResetPin',
  TwoTactorAuth = '2FA',
}

/** What the e-mail code screen is opened for; absent means the sign-up. */
export type VerifyEmailFlow = `${AUTH_DEEPLINK_FEATURE_TYPES}` | keyof typeof VERIFY_EMAIL_FLOW_ENUM

export const PIN_CELLS = 6

export interface LoginResponse {
  /** Access token: a JWT that says when it ends. */
  token: string
  refreshToken: string
}

export interface RegisterResponse {
  /** Goes back to the server with the e-mailed code. */
  token: string
  pinOtp?: string
}

export interface SocialAuthResponse {
  /** The sign-in made a new account. */
  userCreated?: boolean
  email?: string
  /** Serves one login. */
  otpToken?: string
}

export interface VerifyEmailResponse {
  email?: string
}

export interface RegisterPhoneResponse {
  otpCode?: string
}

export interface VerifyPhoneResponse {
  /** The first PIN is set with it. */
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

/** A login that waits for its one-time code, and what its screen does once it has succeeded. */
export interface TwoFactorAuthProps {
  email: string
  pin: string
  on2FaSuccess: (answer: LoginResponse) => unknown
}
