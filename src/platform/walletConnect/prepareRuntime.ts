import { Linking, Platform } from 'react-native'

/** On phones the library looks for these two as globals: it opens the wallet app by itself when it asks it something. */
export function prepareRuntime(): void {
  Object.assign(globalThis, { Linking, Platform })
}
