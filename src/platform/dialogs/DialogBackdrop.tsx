import { useState } from 'react'
import { View } from 'react-native'
import { styles } from './dialogs.styles'

/**
 * For this many milliseconds the backdrop ignores a press. Otherwise the second press of a double click would close the
 * dialog that the first one has opened.
 */
const DOUBLE_CLICK = 400

/** Darkens the screen behind a dialog. It is a plain view, so that it never gets the keyboard focus. */
export function DialogBackdrop({ onPress }: { onPress: () => void }) {
  const [shownAt] = useState(Date.now)
  return (
    <View
      style={styles.backdrop}
      aria-hidden
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => Date.now() - shownAt > DOUBLE_CLICK && onPress()}
    />
  )
}
