import type { ReactNode } from 'react'
import type { PressableProps, StyleProp, ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { Pressable } from '@/platform/pressable'

interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Shrinks a little while it is pressed. */
export function Touchable({ children, style, ...pressable }: TouchableProps) {
  const scale = useSharedValue(1)
  const animatedStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }), [scale])

  return (
    <Pressable
      role="button"
      {...pressable}
      style={({ pressed }) => pressed && { opacity: 0.8 }}
      onPressIn={() => scale.set(withSpring(0.95))}
      onPressOut={() => scale.set(withSpring(1))}
    >
      <Animated.View style={[style, animatedStyle]}>{children}</Animated.View>
    </Pressable>
  )
}
