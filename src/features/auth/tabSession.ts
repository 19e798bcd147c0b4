import { restartApp } from '@/platform/appRestart'
import { otherTabs } from '@/platform/otherTabs'
import { analytics } from '@/services/analytics/analytics'
import { hasStoredAccount } from '@/services/session/storedAccount'
import type { LoginResponse } from './authModel'
import { closeStores } from './logOut/closeStores'
import { storedLogin } from './login/storedLogin'

/** In seconds. Later the stores may belong to the next customer already. */
const FRESH = 3

/** Whose app this tab of a browser is; nobody's before the first login. */
let customer: string | undefined

/** A login that another tab had no room for can have reached the device long after this tab was told of it. */
export const isTakenByOtherTab = () => !customer && hasStoredAccount()

/** Keeps a login on the device, which is this customer's from now on. */
export function keepLogin(answer: LoginResponse, email: string, pin: string) {
  // Tokens that lay there alone would go with whatever address is typed next.
  storedLogin.setEmail(email)
  storedLogin.setTokens(answer)
  storedLogin.setPin(pin)
  // Somebody else was faster in another tab: this one is about to restart, and its stores are closed.
  if (!hasStoredAccount()) return
  customer = email
  otherTabs.broadcastCustomer(email)
}

/**
 * Somebody has logged in or out in another tab of the browser: this one must not go on with the tokens of another
 * customer. One of the same customer does, for money may be on its way there.
 */
export function syncSessionWithOtherTabs() {
  if (hasStoredAccount()) customer = storedLogin.email()
  otherTabs.onCustomerChange((next, secondsAgo) => {
    if (next && next === customer) return
    const isEmptied = !next && secondsAgo < FRESH
    // Until the page has gone, everything here runs on.
    closeStores(isEmptied)
    // It keeps a store of its own.
    if (isEmptied) analytics.resetAnalytics().catch(() => undefined)
    restartApp()
  })
}
