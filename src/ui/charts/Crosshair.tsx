import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { calcDesignSize } from '../tokens'
import type { ChartTouch } from './chartTouch'
import type { Place } from './linePath'

interface CrosshairProps {
  places: readonly Place[]
  touch: ChartTouch
  color: string
  /** Where the vertical line starts. */
  top: number
}

/** Two lines that cross at the touched point. They move without a new render of the chart. */
export function Crosshair({ places, touch, color, top }: CrosshairProps) {
  const horizontal = useAnimatedStyle(() => {
    const place = places[touch.get()]
    return { opacity: place ? 0.4 : 0, transform: [{ translateY: place?.y ?? 0 }] }
  }, [places, touch])
  const vertical = useAnimatedStyle(() => {
    const place = places[touch.get()]
    return { opacity: place ? 0.4 : 0, transform: [{ translateX: place?.x ?? 0 }] }
  }, [places, touch])
  const dot = useAnimatedStyle(() => {
    const place = places[touch.get()]
    return {
      opacity: place ? 1 : 0,
      transform: [{ translateX: place?.x ?? 0 }, { translateY: place?.y ?? 0 }],
    }
  }, [places, touch])

  return (
    <>
      <Animated.View style={[styles.horizontal, { backgroundColor: color }, horizontal]} />
      <Animated.View style={[styles.vertical, { backgroundColor: color, top }, vertical]} />
      <Animated.View style={[styles.dot, { backgroundColor: color }, dot]} testID="crosshair" />
    </>
  )
}

const size = calcDesignSize(12)

const styles = StyleSheet.create({
  horizontal: { position: 'absolute', pointerEvents: 'none', top: 0, left: 0, right: 0, height: 1 },
  vertical: { position: 'absolute', pointerEvents: 'none', bottom: 0, left: 0, width: 1 },
  dot: {
    position: 'absolute',
    pointerEvents: 'none',
    top: -size / 2,
    left: -size / 2,
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: calcDesignSize(2),
    borderColor: '#FFFFFF',
  },
})
