import { AppRegistry } from 'react-native'
import { App } from './App'

export const appRegistryConfig = { name: 'zorviApp', displayName: 'zorviApp' }

AppRegistry.registerComponent(appRegistryConfig.name, () => App)

if (typeof document !== 'undefined') {
  AppRegistry.runApplication(appRegistryConfig.name, { rootTag: document.getElementById('root') })
}
