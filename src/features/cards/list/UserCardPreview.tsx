import { Image as CachedImage } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import Animated, {
  FadeIn,
  FadeOut,
  LayoutAnimationConfig,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { Badge } from '@/ui/labels/Badge'
import { getImageUrl } from '@/ui/primitives/assets'
import { Button } from '@/ui/primitives/Button'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { cardHeight } from './stackMotion'

interface UserCardPreviewProps {
  /** One or two hex colours without a separator: "#FF0000#00FF00". */
  color?: string
  maskedPan: string
  cardName?: string
  /** Text of the badge. */
  type: string
  isFreezed: boolean
  isCardBeingProcessed: boolean
  /** The card's full details are drawn over it, so it hides its own texts. */
  isCovered: boolean
}

const FREEZING = 1500

/** Colour of a card that has none. It is dark because the card's texts are white. */
const PLAIN = colors['grey-90']

const coloursOf = (text: string) =>
  text
    .split('#')
    .filter(Boolean)
    .map(digits => `#${digits}`)

/** The front of a card. */
export function UserCardPreview({
  color = PLAIN,
  maskedPan,
  cardName,
  type,
  isFreezed,
  isCardBeingProcessed,
  isCovered,
}: UserCardPreviewProps) {
  const covered = useSharedValue(0)
  useEffect(() => {
    covered.set(withTiming(isCovered ? 1 : 0, { duration: 300 }))
  }, [covered, isCovered])
  const visibility = useAnimatedStyle(() => ({ opacity: 1 - covered.get() }), [covered])

  const [first, second, third] = coloursOf(color)
  const isGradient = !!second && !third
  return (
    <View style={[styles.card, !isGradient && { backgroundColor: color }]}>
      {isGradient && (
        <LinearGradient
          colors={[first!, second]}
          start={{ x: -0.5, y: -0.5 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <LayoutAnimationConfig skipEntering>
        {isFreezed && (
          <Animated.View
            entering={FadeIn.duration(FREEZING)}
            exiting={FadeOut.duration(FREEZING)}
            style={StyleSheet.absoluteFill}
          >
            <CachedImage
              source={{ uri: getImageUrl('CardFrozenBg') }}
              contentFit="cover"
              style={StyleSheet.absoluteFill}
            />
          </Animated.View>
        )}
      </LayoutAnimationConfig>
      <Animated.View style={[styles.face, visibility]}>
        <View style={styles.top}>
          <Text size={17} color={colors['primary-white']}>
            {maskedPan}
          </Text>
          <Text size={17} color={colors['primary-white']} numberOfLines={1} style={styles.name}>
            {cardName}
          </Text>
          <Badge text={type} color={colors['primary-white']} backgroundColor="#FFFFFF33" />
        </View>
        <View style={styles.bottom}>
          <Image source={{ uri: getImageUrl('MasterCardLogo') }} width={75} height={47} />
        </View>
      </Animated.View>
      {isCardBeingProcessed && (
        <View style={styles.issuing}>
          <Button
            type="secondary"
            size="medium"
            disabled
            leftIcon={<ActivityIndicator size="small" color={colors['blue-50']} />}
            buttonText="Your card is being issued"
            buttonTextColor={colors['blue-50']}
            buttonTextSize={15}
            buttonCustomStyle={styles.issuingButton}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    height: cardHeight,
    borderRadius: calcDesignSize(14),
    overflow: 'hidden',
  },
  face: {
    flex: 1,
    justifyContent: 'space-between',
    padding: calcDesignSize(16),
    borderRadius: calcDesignSize(14),
    // Separates the card from the one behind it, which may have the same colour.
    boxShadow: 'inset 0 1px 0 #FFFFFF33',
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  name: { flex: 1 },
  bottom: { alignItems: 'flex-end' },
  issuing: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  issuingButton: { opacity: 1 },
})
