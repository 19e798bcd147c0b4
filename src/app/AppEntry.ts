// The random source and the URL parser come first: libraries take them while they load.
import '@/platform/runtime/random'
import { AppRegistry } from 'react-native'
import { App } from './App'
import { installBuffer } from '@/platform/runtime'
import { networkRecorder } from '@/platform/networkRecorder'
import { device } from '@/platform/device'
import { mask } from '@/services/log/mask'
import { backgroundMessageHandler } from '@/services/push/notificationListener'
import { loadFonts } from '@/ui/fonts'

export const appRegistryConfig = { name: 'zorviApp', displayName: 'zorviApp' }

installBuffer()
networkRecorder.setMask(mask)
networkRecorder.start()
if (device.os === 'android') backgroundMessageHandler()
void loadFonts()

AppRegistry.registerComponent(appRegistryConfig.name, () => App)

if (typeof document !== 'undefined') {
  AppRegistry.runApplication(appRegistryConfig.name, { rootTag: document.getElementById('root') })
}
