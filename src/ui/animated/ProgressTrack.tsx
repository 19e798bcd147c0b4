import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { calcDesignSize, colors } from '../tokens'

const HEIGHT = calcDesignSize(5)

/** A progress bar. `progress` is a percentage. */
export function ProgressTrack({ progress }: { progress: SharedValue<number> }) {
  const width = useAnimatedStyle(() => ({ width: `${Math.min(progress.get(), 100)}%` as const }), [progress])
  return (
    <View style={styles.track} role="progressbar">
      <Animated.View style={[styles.bar, width]} />
    </View>
  )
}

const styles = StyleSheet.create({
  track: {
    width: calcDesignSize(128),
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    backgroundColor: colors['grey-40'],
    overflow: 'hidden',
  },
  bar: { height: HEIGHT, borderRadius: HEIGHT / 2, backgroundColor: colors['grey-60'] },
})
