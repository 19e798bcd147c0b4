import { hasNoResponse, type ApiError } from '@/services/api/apiError'
import { TWO_FA_ERROR_CODE } from '@/services/api/zorviApi'
import { postChangePin, postLoginUser } from '../authApi'
import { storedLogin } from '../login/storedLogin'
import { createTwoFactorMutationUnit } from './createTwoFactorMutationUnit'

const NOT_CHANGED = 'Your PIN was not changed. Please try again'
const UNCERTAIN = 'We got no answer. If your current PIN is refused from now on, the new one is valid'

/** Whether the customer can log in with a PIN. */
async function isValid(pin: string) {
  try {
    const { data } = await postLoginUser({ email: storedLogin.email() ?? '', pin })
    storedLogin.setTokens(data)
    return true
  } catch (error) {
    if (hasNoResponse(error)) throw new Error(UNCERTAIN)
    // The server demands a code only if the PIN is right.
    return (error as ApiError).internalErrorCode === TWO_FA_ERROR_CODE
  }
}

/**
 * Changes the PIN. If a failed request may have changed it, a login with the new PIN finds out, and if that is refused,
 * one with the old PIN.
 */
export const useChangePinApi = createTwoFactorMutationUnit(
  'changePin',
  postChangePin,
  async ({ oldPin, newPin }) => {
    if (await isValid(newPin)) return
    throw new Error((await isValid(oldPin)) ? NOT_CHANGED : UNCERTAIN)
  },
)
