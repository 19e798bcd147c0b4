import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Svg, Path } from '@/platform/svg'
import { Text } from '../primitives/Text'
import { calcDesignSize, colors, space } from '../tokens'

interface TrendIndicatorProps {
  /** A percentage from the backend, such as "-2.5" or "+3.1". */
  value?: string
  customStyle?: StyleProp<ViewStyle>
  /** In design points. */
  customTextSize?: number
  customTriangleStyle?: { width: number; height: number }
}

export function TrendIndicator({
  value,
  customStyle,
  customTextSize = 13,
  customTriangleStyle = { width: calcDesignSize(8), height: calcDesignSize(7) },
}: TrendIndicatorProps) {
  const falling = !!value?.includes('-')
  const color = falling ? colors['red-50'] : value ? colors['green-50'] : colors['grey-50']
  const percentage = value?.replace('-', '').replace('+', '') || '0'

  return (
    <View style={[styles.row, customStyle]}>
      <Svg {...customTriangleStyle} viewBox="0 0 8 7" style={[styles.triangle, falling && styles.down]}>
        <Path d="M3.3 .7a.8.8 0 0 1 1.4 0l3 5a.8.8 0 0 1-.7 1.2H1a.8.8 0 0 1-.7-1.2z" fill={color} />
      </Svg>
      <Text
        size={customTextSize}
        color={color}
        style={styles.text}
        // Screen readers can't see the triangle, so the label has the minus sign.
        aria-label={falling ? `-${percentage}%` : undefined}
      >
        {`${percentage}%`}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  triangle: { marginRight: space('spacing_2') },
  down: { transform: [{ rotate: '180deg' }] },
  text: { lineHeight: calcDesignSize(18) },
})
