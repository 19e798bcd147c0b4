import { Platform } from 'react-native'
import DeviceInfo from 'react-native-device-info'
import type { Device } from './contract'
import { regionCode } from './regionCode'

export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  version: DeviceInfo.getVersion(),
  readableVersion: DeviceInfo.getReadableVersion(),
  model: DeviceInfo.getModel(),
  getName: () => DeviceInfo.getDeviceName(),
  getUniqueId: () => DeviceInfo.getUniqueId(),
  isEmulator: () => DeviceInfo.isEmulator(),
  regionCode,
}
