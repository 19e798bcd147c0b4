import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  /** How strongly it shows while pressed. */
  activeOpacity?: number
  style?: StyleProp<ViewStyle>
}

/** Anything that can be pressed and dims meanwhile. */
export function Touchable({ activeOpacity = 0.7, style, ...pressable }: TouchableProps) {
  return (
    <Pressable
      role="button"
      {...pressable}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  )
}
