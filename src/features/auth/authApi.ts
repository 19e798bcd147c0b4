import { payload, type Envelope } from '@/services/api/envelope'
import { zorviApi } from '@/services/api/zorviApi'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import type {
  LoginRequest,
  LoginResponse,
  RegisterPhoneResponse,
  RegisterResponse,
  SocialAuthResponse,
  SocialSignInPayload,
  VerifyEmailResponse,
  VerifyPhoneResponse,
} from './authModel'

interface Captcha {
  recaptchaToken?: string
}

interface SetPinRequest {
  pinCode: string
  /** The code from the mail of a PIN reset. Otherwise `token` is set: from the phone number page, or from a link. */
  otpCode?: string
  token?: string
}

interface ChangePinRequest {
  oldPin: string
  newPin: string
}

/** Posts without a bearer token, and returns the whole response body. */
const postWithoutToken = <Payload>(path: string, body?: object, captcha: Captcha = {}) =>
  zorviApi({ needsAuth: false, ...captcha })
    .post<Envelope<Payload>>(path, body)
    .then(response => response.data)

export const postRegisterUser = ({ email, recaptchaToken }: { email: string } & Captcha) =>
  postWithoutToken<RegisterResponse>('auth/register', { email }, { recaptchaToken })

export const postRegisterPhone = ({
  email,
  phone,
  recaptchaToken,
}: { email: string; phone: string } & Captcha) =>
  postWithoutToken<RegisterPhoneResponse>('auth/register/phone', { email, phone }, { recaptchaToken })

export const postSetPin = (body: SetPinRequest) => postWithoutToken('auth/pin/set', body)

/** Takes the code from the mail, or only the token from its link. */
export const postVerifyOtp = ({
  otpCode,
  token,
  email,
}: {
  otpCode?: string
  token?: string
  email?: string
}) => postWithoutToken<VerifyEmailResponse | undefined>('auth/verify/email', { otpCode, email, token })

export const postChangePin = ({ oldPin, newPin }: ChangePinRequest) =>
  zorviApi().post<Envelope<unknown>>('auth/pin/change', { oldPin, newPin }).then(payload)

export const postVerifyPhone = ({
  email,
  phone,
  otpCode,
}: {
  email: string
  phone: string
  otpCode: string
}) => postWithoutToken<VerifyPhoneResponse>('auth/verify/phone', { email, phone, otpCode })

/** Starts a PIN reset. During a sign-up it sends a new code instead. */
export const postResendOtp = ({ email }: { email: string }) => postWithoutToken('auth/pin/reset', { email })

export const postLoginUser = ({ email, pin, otpChannel, otpCode, otpToken }: LoginRequest) =>
  postWithoutToken<LoginResponse>('auth/v1/login', {
    email,
    pin,
    ...(otpChannel && { otpChannel }),
    ...(otpCode && { otpCode }),
    ...(otpToken && { otpToken }),
  })

export const postLogoutUser = () => postWithoutToken('auth/logout')

export const postRegisterUserWithSocial = ({ provider, payload: body }: SocialSignInPayload) =>
  postWithoutToken<SocialAuthResponse>(`auth/register/oauth2/${provider}`, body)

export const postLoginUserWithSocial = ({ provider, payload: body }: SocialSignInPayload) =>
  postWithoutToken<SocialAuthResponse>(`auth/login/oauth2/${provider}`, body)

/** For requests that lead to the next screen: their handlers run only while this screen is open. */
const stepOptions = { onlyWhileOpen: true }

export const useAccountAuthenticatorApi = createMutationUnit('registerUser', postRegisterUser, stepOptions)
export const useLoginingSocialAccount = createMutationUnit(
  'loggingUserWithSocial',
  postLoginUserWithSocial,
  stepOptions,
)
export const useRegisterSocialAccount = createMutationUnit(
  'registerUserWithSocial',
  postRegisterUserWithSocial,
  stepOptions,
)
export const useVerifyOtp = createMutationUnit('submitOtp', postVerifyOtp, stepOptions)
export const useResendOtp = createMutationUnit('resendOtp', postResendOtp, stepOptions)
export const useRegisterPhoneApi = createMutationUnit('registerPhone', postRegisterPhone, stepOptions)
export const useVerifyPhoneApi = createMutationUnit('submitPhoneOtp', postVerifyPhone, stepOptions)
/** Returns the PIN that was set. */
export const useSetPinApi = createMutationUnit('submitPin', (body: SetPinRequest) =>
  postSetPin(body).then(() => body.pinCode),
)
