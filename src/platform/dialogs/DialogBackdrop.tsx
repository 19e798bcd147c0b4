import { useState } from 'react'
import { View } from 'react-native'
import { styles } from './dialogs.styles'

/** Who presses a button twice does so within this time, in milliseconds, and the second time presses the shade. */
const TWICE = 400

/** Darkens what lies below. A plain view, so that the focus never rests on it. */
export function DialogBackdrop({ onPress }: { onPress: () => void }) {
  const [shownAt] = useState(Date.now)
  return (
    <View
      style={styles.shade}
      aria-hidden
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => Date.now() - shownAt > TWICE && onPress()}
    />
  )
}
