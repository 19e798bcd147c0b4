import type { ImageStyle, StyleProp } from 'react-native'

export interface PictureProps {
  /** The address of a remote image, or an image that is part of the app. */
  source?: { uri?: string | null } | number
  contentFit?: 'contain' | 'cover'
  /** Replaces the image's own colours. */
  tintColor?: string
  /** Must set the size, otherwise the image is invisible. */
  style?: StyleProp<ImageStyle>
  onError?: () => void
  testID?: string
  /** The text for screen readers. Without it they skip the image. */
  'aria-label'?: string
}
