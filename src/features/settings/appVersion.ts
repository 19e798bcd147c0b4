import { device } from '@/platform/device'
import { runningUpdateLabel } from '@/services/log/runningUpdate'

/** The version in the app store, and in brackets the over-the-air update that is running: "1.17.0 (12)". */
export async function getAppVersion(): Promise<string> {
  const label = await runningUpdateLabel()
  return label === undefined ? device.version : `${device.version} (${label})`
}
