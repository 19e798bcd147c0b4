import { View } from 'react-native'
import { styles } from './dialogs.styles'

/** Darkens what lies below. A plain view, so that the focus never rests on it. */
export const Shade = ({ onPress }: { onPress: () => void }) => (
  <View
    style={styles.shade}
    aria-hidden
    onStartShouldSetResponder={() => true}
    onResponderRelease={onPress}
  />
)
