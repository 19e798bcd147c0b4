import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication'
import type { AppleSignIn } from './contract'

export const appleSignIn: AppleSignIn = {
  async signIn() {
    const { email, authorizationCode, identityToken } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
    })
    if (!authorizationCode || !identityToken) throw new Error('Apple gave no proof of the sign-in')
    return { email: email ?? undefined, authorizationCode, identityToken }
  },
}
