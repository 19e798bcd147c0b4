import { PixelRatio } from 'react-native'
import { device } from '@/platform/device'
import { runningUpdateLabel } from '@/services/log/runningUpdate'

/** Data about the device for problem reports, in the order in which it is shown. */
export async function getUserTags(): Promise<Record<string, string>> {
  const [label, id, name, details] = await Promise.all([
    runningUpdateLabel(),
    device.getUniqueId(),
    device.getName(),
    device.details(),
  ])
  return {
    'CodePush Version': label ?? '',
    'Device Unique ID': id,
    'App Version': device.version,
    'Build Number': details.buildNumber,
    'Device Name': String(name),
    'Bundle Name': details.bundleId,
    fontScale: String(PixelRatio.getFontScale()),
    manufacturer: details.manufacturer,
    'OS Version': details.systemVersion,
    OS: device.os,
  }
}
