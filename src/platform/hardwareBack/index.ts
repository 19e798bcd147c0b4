import { BackHandler } from 'react-native'

/**
 * Calls the newest handler first. A handler returns true if it has handled the press; older handlers are then not
 * called.
 */
export function onHardwareBack(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

/** On a phone, the user can enter a PIN only with the number pad on the screen. */
export const onTypedKey = (_listener: (key: string) => void) => () => {}
