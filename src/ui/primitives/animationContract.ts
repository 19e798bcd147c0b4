import type { StyleProp, ViewStyle } from 'react-native'

export interface AnimationProps {
  /** The key of an animation on the asset CDN, or the animation itself. */
  source: string | object
  loop?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
  /** Called when a play that does not loop has ended. */
  onFinish?: () => void
}
