import type { ComponentType } from 'react'
import Animated from 'react-native-reanimated'
import type { KeyboardAwareScrollViewProps } from './contract'

/**
 * Browsers scroll to the focused field themselves. This is an animated scroll view because callers pass animated scroll
 * handlers, as on phones.
 */
export const KeyboardAwareScrollView =
  Animated.ScrollView as unknown as ComponentType<KeyboardAwareScrollViewProps>
