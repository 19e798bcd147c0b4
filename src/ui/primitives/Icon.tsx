import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { Svg, Path } from '@/platform/svg'
import { colors } from '../tokens'
import iconPaths from './iconPaths.json'

/**
 * The drawings come from the Lucide icon set (ISC licence); `scripts/addIcons.mjs` adds further ones. It has no signs of
 * companies: those named "brand-" come from the Tabler set (MIT licence).
 */
export type IconName = keyof typeof iconPaths

interface IconProps {
  name: IconName
  /** In window points: callers scale it, or not, as their layout asks. */
  size?: number
  /** A colour value. */
  color?: string
  strokeWidth?: number
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function Icon({
  name,
  size = 24,
  color = colors['primary-black'],
  strokeWidth = 2,
  style,
  testID,
}: IconProps) {
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      style={[styles.rigid, style]}
      testID={testID}
    >
      <Path
        d={iconPaths[name]}
        stroke={color}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}

/**
 * In a browser a drawing gives way to a long text beside it, and lies under the ground of a card, unless it is told
 * not to.
 */
const styles = StyleSheet.create({ rigid: { flexShrink: 0, position: 'relative' } })
