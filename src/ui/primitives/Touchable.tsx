import type { ReactNode } from 'react'
import { Pressable, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'

interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  children?: ReactNode
  /** How strongly it shows while pressed. */
  activeOpacity?: number
  style?: StyleProp<ViewStyle>
}

/** Anything that can be pressed and dims meanwhile. Without an action it is only a box. */
export function Touchable({ activeOpacity = 0.7, style, children, ...pressable }: TouchableProps) {
  if (!pressable.onPress) {
    return (
      <View style={style} testID={pressable.testID}>
        {children}
      </View>
    )
  }
  return (
    <Pressable
      role="button"
      {...pressable}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {children}
    </Pressable>
  )
}
