import { BackHandler } from 'react-native'

/** The handler that came last is asked first; one that answers true has dealt with the press. */
export function onHardwareBack(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

/** Only a browser's keyboard has the key. */
export const onEscape = (_close: () => void) => () => {}

/** The number pad is the only way to type a PIN on a phone. */
export const onTypedKey = (_listener: (key: string) => void) => () => {}
