import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  cancelAnimation,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { calcDesignSize, colors } from '../tokens'

/** The bar is the page's clock, so it also runs where people have turned animations off. */
const timing = { duration: 4000, reduceMotion: ReduceMotion.Never }
const SHORT = calcDesignSize(15)
const LONG = calcDesignSize(70)

interface StoriesProgressBarProps {
  pageCount: number
  currentIndex: number
  /** The time of the current page has run out. */
  onPageEnd: () => void
}

/** A short bar for each page; that of the current one is long and fills while its time runs. */
export const StoriesProgressBar = ({ pageCount, currentIndex, onPageEnd }: StoriesProgressBarProps) => (
  <View style={styles.row}>
    {Array.from({ length: pageCount }, (_, page) =>
      page === currentIndex ? (
        <RunningBar key={page} onEnd={onPageEnd} />
      ) : (
        <View key={page} style={[styles.bar, page < currentIndex && styles.seen]} />
      ),
    )}
  </View>
)

function RunningBar({ onEnd }: { onEnd: () => void }) {
  const fill = useSharedValue(0)
  const fillStyle = useAnimatedStyle(() => ({ width: fill.get() }))

  useEffect(() => {
    fill.set(
      withTiming(LONG, timing, isFinished => {
        if (isFinished) scheduleOnRN(onEnd)
      }),
    )
    return () => cancelAnimation(fill)
  }, [fill, onEnd])

  return (
    <View style={[styles.bar, styles.current]}>
      <Animated.View style={[styles.fill, fillStyle]} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
  },
  bar: {
    width: SHORT,
    height: calcDesignSize(4),
    borderRadius: calcDesignSize(4),
    overflow: 'hidden',
    backgroundColor: '#FFFFFF40',
  },
  current: { width: LONG },
  seen: { backgroundColor: colors['primary-white'] },
  fill: {
    height: '100%',
    borderRadius: calcDesignSize(4),
    backgroundColor: colors['primary-white'],
  },
})
