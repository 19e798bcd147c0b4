import { useId } from 'react'
import { StyleSheet } from 'react-native'
import { Svg, Defs, RadialGradient, Rect, Stop } from '@/platform/svg'
import { calcDesignSize, colors } from '@/ui/tokens'

const size = calcDesignSize(120)
const white = colors['primary-white']

/** A white gradient that keeps the text in a chart's corner readable. */
export function SoftCorner() {
  const gradient = useId()
  return (
    <Svg width={size} height={size} style={styles.corner}>
      <Defs>
        <RadialGradient id={gradient} cx="0" cy="0" r="1">
          <Stop offset="0.3" stopColor={white} stopOpacity={0.9} />
          <Stop offset="0.8" stopColor={white} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Rect width={size} height={size} rx={calcDesignSize(20)} fill={`url(#${gradient})`} />
    </Svg>
  )
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
})
