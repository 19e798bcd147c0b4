import { callSandbox, assertStandInsEnabled } from '@/platform/standIns'
import { askTestAccount } from '@/platform/standIns/askTestAccount'
import type { AppleSignIn } from './contract'

export const testSignIn: AppleSignIn = {
  async signIn() {
    assertStandInsEnabled('Sign in with Apple')
    const email = await askTestAccount('Apple')
    return (await callSandbox('apple/sign-in', { method: 'POST', body: { email } })).json()
  },
}
