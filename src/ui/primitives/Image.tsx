import type { ImageStyle, StyleProp } from 'react-native'
import { Picture } from '@/platform/picture'
import { calcDesignSize, colors, type ColorKey } from '../tokens'

export interface ImageProps {
  /** The address of a remote picture, or a picture that is bundled with the app. */
  source?: { uri?: string } | number
  /** In design points. Without both `width` and `height`, the picture also ignores `style`. */
  width?: number
  height?: number
  /** Tints the picture with this colour of the palette. */
  color?: ColorKey
  style?: StyleProp<ImageStyle>
  testID?: string
  /** Text for screen readers. Without it, the picture counts as decoration. */
  'aria-label'?: string
}

export function Image({ source, width, height, color, style, testID, 'aria-label': label }: ImageProps) {
  const box = width && height ? { width: calcDesignSize(width), height: calcDesignSize(height) } : undefined
  return (
    <Picture
      source={source}
      contentFit="contain"
      tintColor={color && colors[color]}
      style={box && [style, box]}
      aria-label={label}
      testID={testID ?? identifierOf(source)}
    />
  )
}

const identifierOf = (source: ImageProps['source']) =>
  (typeof source === 'object' ? source.uri : source && `image-${source}`) || 'image'
