import type { StyleProp, ViewStyle } from 'react-native'

export interface AnimationProps {
  /** Key of an animation on the asset CDN, or the animation itself. */
  source: string | object
  loop?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
  /** Called at the end of an animation that does not loop. */
  onFinish?: () => void
}
