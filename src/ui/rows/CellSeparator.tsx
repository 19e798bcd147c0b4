import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

/** A line between two rows, from the picture to the right edge. */
export const CellSeparator = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.line, style]} />
)

const styles = StyleSheet.create({
  line: {
    alignSelf: 'flex-end',
    width: '80%',
    // A line thinner than one pixel would be visible between some rows only.
    height: Math.max(calcDesignSize(1), StyleSheet.hairlineWidth),
    backgroundColor: colors['grey-20'],
  },
})
