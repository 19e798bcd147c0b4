import { useEffect, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import Svg, { Rect } from 'react-native-svg'
import { calcDesignSize } from '@/ui/tokens'
import { useTheme } from '../kit/theme'

const AnimatedRect = Animated.createAnimatedComponent(Rect)

const SIZE = calcDesignSize(110)
/** The dash, and the gap behind it. Together they are as long as the outline. */
const [DASH, GAP] = [116, 255]
const outline = { x: 2, y: 2, width: 106, height: 106, rx: 31, fill: 'none', strokeWidth: 2 }

/** A dash that moves around a wallet's logo, or a red outline after a failure. */
export function WalletLoadingThumbnail({ children, showError }: { children: ReactNode; showError: boolean }) {
  const theme = useTheme()
  const offset = useSharedValue(0)

  useEffect(() => {
    offset.set(withRepeat(withTiming(-(DASH + GAP), { duration: 1150, easing: Easing.linear }), -1))
    return () => cancelAnimation(offset)
  }, [offset])

  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: offset.get() }), [offset])
  return (
    <View style={styles.box}>
      <Svg width={SIZE} height={SIZE} viewBox="0 0 110 110" style={StyleSheet.absoluteFill}>
        {showError ? (
          <Rect {...outline} stroke={theme.negative} />
        ) : (
          <AnimatedRect
            {...outline}
            stroke={theme.accent}
            strokeDasharray={[DASH, GAP]}
            animatedProps={animatedProps}
          />
        )}
      </Svg>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
})
