import type { ImageStyle, StyleProp } from 'react-native'

export interface PictureProps {
  /** A remote address record or a picture shipped with the app. */
  source?: { uri?: string | null } | number
  contentFit?: 'contain' | 'cover'
  /** Takes the place of the picture's own colours. */
  tintColor?: string
  /** Its box: without one nothing shows. */
  style?: StyleProp<ImageStyle>
  onError?: () => void
  testID?: string
  /** What a screen reader says; without it the picture is decoration. */
  'aria-label'?: string
}
