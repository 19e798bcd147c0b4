import type { Settings } from './contract'
import { sandboxSettings } from './sandboxSettings'

/** What the build laid down, "" for what it was not given. */
export type BuildSettings = Partial<Omit<Settings, 'STAND_IN_ADDRESS'>> & { SANDBOX_ORIGIN?: string }

/** Where the sandbox answers a build that was told no address: at the page's own in a browser. */
const ownOrigin = () =>
  typeof location === 'undefined' || !location.origin?.startsWith('http')
    ? 'http://localhost:8080'
    : location.origin

/** Without stand-ins nothing leads to the sandbox: an app that lacks a setting does not start. */
export function settingsOf({ SANDBOX_ORIGIN, ...given }: BuildSettings): Settings {
  const sandbox = sandboxSettings(SANDBOX_ORIGIN || ownOrigin())
  const chosen = Object.fromEntries(Object.entries(given).filter(([, value]) => value))
  if (given.STAND_INS) return { ...sandbox, STAND_INS: true, ...chosen }

  const none = {
    ...sandbox,
    STAND_INS: false,
    STAND_IN_ADDRESS: '',
    WC_PROJECT_ID: '',
    AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_TOKEN: '',
    AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_ID: '',
    FEEDBACK_ADDRESS: '',
  }
  // What is empty in the sandbox too only switches a part of the app off.
  const missing = Object.entries(none).flatMap(([name, value]) => (value && !(name in chosen) ? [name] : []))
  if (missing.length > 0) throw new Error(`This build lacks settings: ${missing.join(', ')}`)
  return { ...none, ...chosen }
}
