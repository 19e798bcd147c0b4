import { Platform, StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '../tokens'

/** At least one point of the screen: half a point between two rows is lost where a screen has no finer ones. */
const line = Math.max(calcDesignSize(0.5), StyleSheet.hairlineWidth)

export const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: {
    backgroundColor: colors['primary-white'],
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    overflow: 'hidden',
  },
  separator: {
    alignSelf: 'flex-end',
    width: '82%',
    height: line,
    marginTop: -line,
    backgroundColor: colors['grey-20'],
  },
  // As high as a row's own padding: the last row stays readable.
  edge: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: calcDesignSize(16),
    pointerEvents: 'none',
  },
  // As wide as the card: whoever places the list gives both their distance from the edges of the screen.
  searchArea: {
    backgroundColor: Platform.OS === 'ios' ? colors['primary-grey'] : 'transparent',
    paddingHorizontal: 0,
  },
})
