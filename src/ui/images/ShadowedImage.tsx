import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native'
import { calcDesignSize } from '../tokens'
import { useImageColor } from './useImageColor'

interface ShadowedImageProps {
  imageUrl?: string | null
  /** Colour of the shadow, "#rrggbb". Default: the picture's dominant colour. */
  rgbColor?: string | null
  customImageStyle?: StyleProp<ImageStyle>
  customShadowStyle?: StyleProp<ViewStyle>
}

/** A round logo with a soft shadow in its own colour. */
export function ShadowedImage({
  imageUrl,
  rgbColor,
  customImageStyle,
  customShadowStyle,
}: ShadowedImageProps) {
  const ownColor = useOwnColor(imageUrl, rgbColor)
  const imageStyle = StyleSheet.flatten([styles.image, customImageStyle])
  const { width, height, borderRadius } = imageStyle
  // Without a picture, only the space is kept: a shadow alone would look like a ring.
  return (
    <View
      style={[
        { width, height, borderRadius } as ViewStyle,
        imageUrl ? shadow(rgbColor || ownColor) : undefined,
        customShadowStyle,
      ]}
    >
      {!!imageUrl && (
        <Image
          source={{ uri: imageUrl }}
          style={imageStyle as object}
          cachePolicy="memory-disk"
          aria-hidden
        />
      )}
    </View>
  )
}

/** The picture's dominant colour, only read if no colour is given. A result for a previous picture is ignored. */
function useOwnColor(imageUrl?: string | null, rgbColor?: string | null) {
  const { getColor } = useImageColor()
  const [color, setColor] = useState<string>()

  useEffect(() => {
    if (!imageUrl || rgbColor) return
    let isCurrent = true
    const setIfCurrent = (found?: string) => isCurrent && setColor(found)
    getColor(imageUrl).then(setIfCurrent, () => setIfCurrent())
    return () => {
      isCurrent = false
    }
  }, [imageUrl, rgbColor, getColor])

  return color
}

const shadow = (color?: string): ViewStyle =>
  color && /^#[\da-f]{6}$/i.test(color)
    ? { boxShadow: [{ offsetX: 0, offsetY: calcDesignSize(8), blurRadius: 8.9, color: `${color}40` }] }
    : {}

const styles = StyleSheet.create({
  image: { width: calcDesignSize(32), height: calcDesignSize(32), borderRadius: calcDesignSize(16) },
})
