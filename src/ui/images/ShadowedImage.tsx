import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native'
import { calcDesignSize } from '../tokens'
import { useImageColor } from './useImageColor'

interface ShadowedImageProps {
  imageUrl?: string | null
  /** Colour of the shadow, "#rrggbb"; without it the picture's own colour is taken. */
  rgbColor?: string | null
  customImageStyle?: StyleProp<ImageStyle>
  customShadowStyle?: StyleProp<ViewStyle>
}

/** A round logo over a soft shadow of its own colour. */
export function ShadowedImage({
  imageUrl,
  rgbColor,
  customImageStyle,
  customShadowStyle,
}: ShadowedImageProps) {
  const ownColor = useOwnColor(imageUrl, rgbColor)
  const imageStyle = StyleSheet.flatten([styles.image, customImageStyle])
  const { width, height, borderRadius } = imageStyle
  // A shadow without a picture would be a ring around nothing: only the space is kept.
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

/** Asked for only where no colour is given; an answer for a picture that has since changed is dropped. */
function useOwnColor(imageUrl?: string | null, rgbColor?: string | null) {
  const { getColor } = useImageColor()
  const [color, setColor] = useState<string>()

  useEffect(() => {
    if (!imageUrl || rgbColor) return
    let isCurrent = true
    const answer = (found?: string) => isCurrent && setColor(found)
    getColor(imageUrl).then(answer, () => answer())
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
