import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication'
import { settings } from '@/platform/settings'
import type { AppleSignIn } from './contract'
import { testSignIn } from './testSignIn'

const realSignIn: AppleSignIn = {
  async signIn() {
    const { email, authorizationCode, identityToken } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
    })
    if (!authorizationCode || !identityToken) throw new Error('Apple gave no proof of the sign-in')
    return { email: email ?? undefined, authorizationCode, identityToken }
  },
}

/** With stand-ins, test accounts sign in, because the sandbox cannot verify Apple's tokens. */
export const appleSignIn = settings.STAND_INS ? testSignIn : realSignIn
