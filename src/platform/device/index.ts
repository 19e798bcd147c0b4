import { Platform } from 'react-native'
import DeviceInfo from 'react-native-device-info'
import type { Device } from './contract'
import { regionCode } from './regionCode'

/** Android's name for the sensor of a folding screen. iOS has no list of features. */
const HINGE_SENSOR = 'android.hardware.sensor.hinge_angle'

export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  version: DeviceInfo.getVersion(),
  readableVersion: DeviceInfo.getReadableVersion(),
  model: DeviceInfo.getModel(),
  getName: () => DeviceInfo.getDeviceName(),
  getUniqueId: () => DeviceInfo.getUniqueId(),
  isEmulator: () => DeviceInfo.isEmulator(),
  isFoldable: async () => (await DeviceInfo.getSystemAvailableFeatures()).includes(HINGE_SENSOR),
  details: async () => ({
    buildNumber: DeviceInfo.getBuildNumber(),
    bundleId: DeviceInfo.getBundleId(),
    manufacturer: await DeviceInfo.getManufacturer(),
    systemVersion: DeviceInfo.getSystemVersion(),
  }),
  regionCode,
}
