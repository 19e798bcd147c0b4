import { ImageBackground } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Image } from '../primitives/Image'
import { Text } from '../primitives/Text'
import { calcDesignSize, colors, space } from '../tokens'

interface BannerWithBackgroundProps {
  backgroundImage?: string
  /** The picture on the right. */
  image?: string
  description?: string
  descriptionColor?: string
  /** Counted from 0. */
  step?: number
  titleProps?: { title: string; size?: number; colors?: string }
  gradientColors?: readonly [string, string, ...string[]]
  customStyles?: StyleProp<ViewStyle>
  /** In design points, like `imageHeight`. */
  imageWidth?: number
  imageHeight?: number
  customImageStyles?: StyleProp<ViewStyle>
  customTextsStyles?: StyleProp<ViewStyle>
}

export function BannerWithBackground({
  backgroundImage,
  image,
  description,
  descriptionColor = colors['blue-90'],
  step,
  titleProps,
  gradientColors = ['#F3F6FF', '#DEE7FF'],
  customStyles,
  imageWidth = 180,
  imageHeight = 180,
  customImageStyles,
  customTextsStyles,
}: BannerWithBackgroundProps) {
  return (
    <ImageBackground
      source={backgroundImage ? { uri: backgroundImage } : undefined}
      style={[styles.box, customStyles]}
      accessibilityLabel=""
    >
      <LinearGradient
        colors={gradientColors}
        start={{ x: 0.15, y: 0.2 }}
        end={{ x: 1, y: 0.2 }}
        style={styles.gradient}
      >
        <View style={styles.row}>
          <View style={[styles.texts, titleProps && styles.textsWithTitle, customTextsStyles]}>
            {step !== undefined && (
              <Text size={17} weight="medium" color={colors['blue-80']}>
                Step {step + 1}
              </Text>
            )}
            {titleProps && (
              <Text size={titleProps.size} weight="medium" color={titleProps.colors ?? colors['blue-80']}>
                {titleProps.title}
              </Text>
            )}
            <Text size={28} weight="semi-bold" color={descriptionColor}>
              {description}
            </Text>
          </View>
          <View style={[styles.picture, customImageStyles]}>
            <Image
              source={image ? { uri: image } : undefined}
              width={imageWidth}
              height={imageHeight}
              style={styles.image}
            />
          </View>
        </View>
      </LinearGradient>
    </ImageBackground>
  )
}

const box = { width: '100%', borderRadius: calcDesignSize(13) } as const

const styles = StyleSheet.create({
  box: { ...box, height: calcDesignSize(200), overflow: 'hidden' },
  gradient: { ...box, height: calcDesignSize(300) },
  row: {
    width: '72%',
    height: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  texts: { flexShrink: 1, marginLeft: space('spacing_16'), paddingBottom: space('spacing_16'), zIndex: 1 },
  textsWithTitle: { paddingBottom: 0 },
  picture: { position: 'absolute', left: calcDesignSize(180), right: 0, top: 0, bottom: 0 },
  image: { marginTop: space('spacing_16') },
})
