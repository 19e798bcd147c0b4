import { callSandbox, assertStandInsEnabled } from '@/platform/standIns'
import { askTestAccount } from '@/platform/standIns/askTestAccount'
import type { GoogleAccount, GoogleSignIn } from './contract'

const NAME = 'Google sign-in'

let account: (GoogleAccount & { accessToken: string }) | undefined

/** The sandbox issues tokens for any email address, and its backend accepts them. */
export const testSignIn: GoogleSignIn = {
  configure() {},

  async hasPlayServices() {
    assertStandInsEnabled(NAME)
    return true
  },

  async signIn() {
    assertStandInsEnabled(NAME)
    const email = await askTestAccount('Google')
    const response = await callSandbox('google/sign-in', { method: 'POST', body: { email } })
    const signedIn: GoogleAccount & { accessToken: string } = await response.json()
    account = signedIn
    return { email: signedIn.email, idToken: signedIn.idToken }
  },

  isSignedIn: async () => account !== undefined,

  async getTokens() {
    if (!account) throw new Error('Nobody is signed in with Google')
    return { accessToken: account.accessToken }
  },

  async signOut() {
    account = undefined
  },
}
