import { LinearGradient } from 'expo-linear-gradient'
import { useState, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { calcDesignSize, colors as palette } from '../tokens'

type Three<Kind> = readonly [Kind, Kind, Kind]

interface SkeletonPlaceholderProps {
  /** Shows `children` in place of the skeleton. */
  visible?: boolean
  children?: ReactNode
  /** Style of the content. */
  style?: StyleProp<ViewStyle>
  /** Shape of the skeleton, in place of the default shape. */
  styleProps?: StyleProp<ViewStyle>
  /** Added to the default shape, in place of its random width. */
  shimmerStyleProps?: StyleProp<ViewStyle>
  /** In layout points. A width in the shape takes precedence. */
  width?: number
  /** Duration of one sweep, in milliseconds. */
  duration?: number
  colors?: Three<string>
  location?: Three<number>
  /** Width of the shimmering band, as a share of the skeleton. */
  widthPercent?: number
}

/** A grey block over which a light sweeps, shown in place of content that is still loading. */
export function SkeletonPlaceholder({
  visible = false,
  children,
  style,
  styleProps,
  shimmerStyleProps,
  width = 200,
  duration = 1500,
  colors = [palette['grey-20'], palette['grey-10'], palette['grey-20']],
  location = [0.3, 0.5, 0.7],
  widthPercent = 0.3,
}: SkeletonPlaceholderProps) {
  const [defaultShape] = useState(() => [styles.defaultShape, shimmerStyleProps ?? { width: randomWidth() }])

  if (visible) return children ? <View style={style}>{children}</View> : null
  return (
    <View
      aria-hidden
      style={[styles.block, { width, backgroundColor: colors[0] }, styleProps ?? defaultShape]}
    >
      <Animated.View
        style={[styles.band, { width: `${widthPercent * 100}%` }, sweep(duration, 100 / widthPercent)]}
      >
        <LinearGradient
          colors={colors}
          locations={location}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={styles.light}
        />
      </Animated.View>
    </View>
  )
}

const randomWidth = () => 50 + Math.floor(Math.random() * 100)

/** Moves the band from before the block to behind it. `distance` is in per cent of the band's width. */
const sweep = (duration: number, distance: number) =>
  ({
    animationName: {
      from: { transform: [{ translateX: '-100%' }] },
      to: { transform: [{ translateX: `${distance}%` }] },
    },
    animationDuration: duration,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  }) as const

const styles = StyleSheet.create({
  defaultShape: { height: calcDesignSize(42), borderRadius: calcDesignSize(42) },
  block: { height: 15, overflow: 'hidden' },
  band: { height: '100%' },
  light: { flex: 1 },
})
