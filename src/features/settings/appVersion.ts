import { device } from '@/platform/device'
import { runningUpdateLabel } from '@/services/log/runningUpdate'

/** The store's version, and in brackets the update that runs over it: "1.17.0 (12)". */
export async function getAppVersion(): Promise<string> {
  const label = await runningUpdateLabel()
  return label === undefined ? device.version : `${device.version} (${label})`
}
