import type { ImageStyle, StyleProp } from 'react-native'
import { Picture } from '@/platform/picture'
import { calcDesignSize } from '../tokens'

interface LogoProps {
  uri?: string | null
  /** In design points. */
  size?: number
  /** Width of the border, in design points. With 0 there is no border, and the picture keeps its own corners. */
  frame?: number
  style?: StyleProp<ImageStyle>
}

/** A small logo beside a text. */
export function Logo({ uri, size = 16, frame = 0.5, style }: LogoProps) {
  const box = { width: calcDesignSize(size), height: calcDesignSize(size) }
  return (
    <Picture
      source={{ uri }}
      contentFit="contain"
      style={[box, frame > 0 && framed(frame), style]}
      testID="logo"
    />
  )
}

const framed = (width: number): ImageStyle => ({
  borderRadius: calcDesignSize(4),
  borderWidth: calcDesignSize(width),
  borderColor: '#e5e5e5',
})
