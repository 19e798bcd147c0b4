import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { Svg, Path } from '@/platform/svg'
import { colors } from '../tokens'
import iconPaths from './iconPaths.json'

/**
 * The icons come from the Lucide icon set (ISC licence). It has no company logos: the icons named "brand-" come from
 * the Tabler set (MIT licence). `scripts/addIcons.mjs` adds icons.
 */
export type IconName = keyof typeof iconPaths

interface IconProps {
  name: IconName
  /** In layout points: the component does not scale it. */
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

/** In a browser, an icon would otherwise shrink beside a long text, and the background of a card would cover it. */
const styles = StyleSheet.create({ rigid: { flexShrink: 0, position: 'relative' } })
