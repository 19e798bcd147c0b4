import { useId } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Svg, Circle, Defs, RadialGradient, Stop } from '@/platform/svg'

interface ProfileSphereProps {
  /** In layout points: the component does not scale it. */
  size: number
  style?: StyleProp<ViewStyle>
}

/**
 * Replaces the missing picture of a user. It has the light and shade of a sphere, but no colour of its own: the
 * background behind it has a different colour for each user.
 */
export function ProfileSphere({ size, style }: ProfileSphereProps) {
  const id = useId()
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 40 40"
      style={[{ flexShrink: 0 }, style]}
      testID="profileSphereBaseGradient"
    >
      <Defs>
        <RadialGradient id={id} cx="32%" cy="26%" r="82%">
          <Stop offset="0" stopColor="#FFFFFF" stopOpacity={0.85} />
          <Stop offset="0.45" stopColor="#A9B8FF" stopOpacity={0.35} />
          <Stop offset="1" stopColor="#182E98" stopOpacity={0.5} />
        </RadialGradient>
      </Defs>
      <Circle cx={20} cy={20} r={20} fill={`url(#${id})`} />
    </Svg>
  )
}
