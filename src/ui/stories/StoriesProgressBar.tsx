import { StyleSheet, View } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { RunningFill } from './RunningFill'

const SHORT = calcDesignSize(15)
const LONG = calcDesignSize(70)

interface StoriesProgressBarProps {
  pageCount: number
  currentIndex: number
  /** Called when the time of the current page is over. */
  onPageEnd: () => void
}

/** A short bar for each page. The bar of the current page is long, and fills while the page's time runs. */
export const StoriesProgressBar = ({ pageCount, currentIndex, onPageEnd }: StoriesProgressBarProps) => (
  <View style={styles.row}>
    {Array.from({ length: pageCount }, (_, page) =>
      page === currentIndex ? (
        <View key={page} style={[styles.bar, styles.current]}>
          <RunningFill width={LONG} onEnd={onPageEnd} />
        </View>
      ) : (
        <View key={page} style={[styles.bar, page < currentIndex && styles.seen]} />
      ),
    )}
  </View>
)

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
})
