import { Platform, StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '../tokens'

/** At least one pixel. On some screens, a thinner line would be invisible. */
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
  // As high as the padding of a row, so that the text of the last row stays readable.
  edge: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: calcDesignSize(16),
    pointerEvents: 'none',
  },
  // As wide as the card: the parent component sets the margins of the whole list.
  searchArea: {
    backgroundColor: Platform.OS === 'ios' ? colors['primary-grey'] : 'transparent',
    paddingHorizontal: 0,
  },
})
