import type { Settings } from './contract'
import { sandboxSettings } from './sandboxSettings'

/** The settings that the build has stored in the app. A setting that the build did not get is "". */
export type BuildSettings = Partial<Omit<Settings, 'STAND_IN_ADDRESS'>> & { SANDBOX_ORIGIN?: string }

/** The address of the sandbox if the build does not name one. In a browser, it is the origin of the page. */
const ownOrigin = () =>
  typeof location === 'undefined' || !location.origin?.startsWith('http')
    ? 'http://localhost:8080'
    : location.origin

/** Only a build with stand-ins uses the sandbox for missing settings. Any other app does not start without them. */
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
  // A setting that is empty in the sandbox too is never missing here. `buildSettings.js` knows which ones a build needs.
  const missing = Object.entries(none).flatMap(([name, value]) => (value && !(name in chosen) ? [name] : []))
  if (missing.length > 0) throw new Error(`This build lacks settings: ${missing.join(', ')}`)
  return { ...none, ...chosen }
}
