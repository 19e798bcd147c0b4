import type { StyleProp, ViewStyle } from 'react-native'

export interface VideoProps {
  /** Key of a video on the asset CDN. */
  source: string
  style?: StyleProp<ViewStyle>
  testID?: string
}
