import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSize } from '../helpers/useSize'
import { calcDesignSize, colors } from '../tokens'

/** Length of a dash and of the gap after it, in layout points. */
const dash = 10

export function DashedLine({ customStyle }: { customStyle?: StyleProp<ViewStyle> }) {
  const { size, onLayout } = useSize()
  return (
    <View aria-hidden style={[styles.line, customStyle]} onLayout={onLayout}>
      {Array.from({ length: Math.ceil((size?.width ?? 0) / (2 * dash)) }, (_, index) => (
        <View key={index} style={styles.dash} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    width: '95%',
    height: calcDesignSize(1),
    alignSelf: 'center',
    flexDirection: 'row',
    overflow: 'hidden',
  },
  dash: { width: dash, height: 1, marginRight: dash, flexShrink: 0, backgroundColor: colors['grey-20'] },
})
