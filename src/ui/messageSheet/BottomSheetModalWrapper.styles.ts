import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '../tokens'

export const styles = StyleSheet.create({
  /** Nothing can be pressed any more. */
  closing: { pointerEvents: 'none' },
  component: {
    backgroundColor: colors['primary-grey'],
    borderTopLeftRadius: calcDesignSize(48),
    borderTopRightRadius: calcDesignSize(48),
  },
})
