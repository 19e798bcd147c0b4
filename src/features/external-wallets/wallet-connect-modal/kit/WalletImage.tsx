import { Image as CachedImage } from 'expo-image'
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'
import { SvgWalletIcon } from './icons'
import { useTheme } from './theme'

/** Only iPhones fade a picture in. */
const FADE = { duration: process.env.EXPO_OS === 'ios' ? 200 : 0 }

const Image = ({ source, style }: { source: string; style?: StyleProp<ImageStyle> }) => (
  <CachedImage
    source={source}
    style={style as object}
    transition={FADE}
    cachePolicy="memory-disk"
    aria-hidden
  />
)

const SIZES = { xs: 23, sm: 40, md: 60, lg: 90 }

interface WalletImageProps {
  url?: string
  size?: keyof typeof SIZES
  style?: StyleProp<ViewStyle>
}

/** The logo of a wallet app, or a drawn wallet if there is no logo. */
export function WalletImage({ url, size = 'sm', style }: WalletImageProps) {
  const theme = useTheme()
  const side = calcDesignSize(SIZES[size])
  const box = { width: side, height: side, borderRadius: side / 3.5, borderColor: theme.overlayThin }
  if (url) {
    return (
      <View style={[styles.box, box, style]}>
        <Image source={url} style={StyleSheet.absoluteFill} />
      </View>
    )
  }
  return (
    <View style={[styles.box, styles.empty, box, { backgroundColor: theme.background2 }, style]}>
      <SvgWalletIcon width={side / 2} height={side / 2} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderWidth: 1 },
  empty: { alignItems: 'center', justifyContent: 'center', borderStyle: 'dashed' },
})
