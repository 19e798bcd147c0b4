// The random source and the URL parser come first: libraries take them while they load.
import '@/platform/runtime/random'
// Keeps the address that the app was opened with.
import '@/platform/links'
import { AppRegistry } from 'react-native'
import { Launch } from './Launch'
import { firstAuthRoute } from './navigators/Auth'
import { screenComponent } from './navigators/screenComponent'
import { installBuffer } from '@/platform/runtime'
import { networkRecorder } from '@/platform/networkRecorder'
import { device } from '@/platform/device'
import { mask } from '@/services/log/mask'
import { backgroundMessageHandler } from '@/services/push/notificationListener'
import { useAppUpdateStore } from '@/services/updates/appUpdateStore'
import { loadFonts } from '@/ui/fonts'

export const appRegistryConfig = { name: 'zorviApp', displayName: 'zorviApp' }

installBuffer()
networkRecorder.setMask(mask)
networkRecorder.start()
// What fails here fails again when it is drawn, and shows then.
const firstPage = prepareFirstPage().catch(() => {})
if (device.os === 'android') backgroundMessageHandler()
void loadFonts()

AppRegistry.registerComponent(appRegistryConfig.name, () => Launch)

/** What the first page waits for is on its way while the app is still being read. */
async function prepareFirstPage() {
  await Promise.all([
    useAppUpdateStore.getState().getLatestAppUpdate(),
    screenComponent(firstAuthRoute()).preload?.(),
  ])
}

/** The page shows the loading screen already: what is there so soon needs none drawn by the app. */
const MOMENT = 50

async function runInBrowser() {
  await Promise.race([firstPage, new Promise(resolve => setTimeout(resolve, MOMENT))])
  AppRegistry.runApplication(appRegistryConfig.name, { rootTag: document.getElementById('root') })
}

if (typeof document !== 'undefined') void runInBrowser()
