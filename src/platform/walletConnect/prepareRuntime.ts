import { Linking, Platform } from 'react-native'

/** On phones, the library expects these two as globals. With them it opens the wallet app when it sends a request. */
export function prepareRuntime(): void {
  Object.assign(globalThis, { Linking, Platform })
}
