import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '../tokens'

export const styles = StyleSheet.create({
  cell: {
    width: '99%',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors['primary-white'],
    paddingHorizontal: space('spacing_16'),
  },
  spaceAbove: { paddingTop: calcDesignSize(16) },
  spaceBelow: { paddingBottom: calcDesignSize(16) },
  // A margin is outside of the cell's white background, which would otherwise cover the card's rounded corners.
  firstInCard: { marginTop: calcDesignSize(16) },
  lastInCard: { marginBottom: calcDesignSize(16) },
  dimmed: { opacity: 0.6 },
  left: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  texts: { flexShrink: 1 },
  title: { marginLeft: space('spacing_10') },
  subtitle: { marginLeft: space('spacing_10'), marginTop: space('spacing_2'), letterSpacing: -0.2 },
  right: { flexDirection: 'row', alignItems: 'center', marginLeft: calcDesignSize(8), maxWidth: '60%' },
  values: { alignItems: 'flex-end', flexShrink: 1 },
  // As wide as the chevron, so that the values of all rows are aligned.
  tick: { marginLeft: calcDesignSize(10), marginRight: calcDesignSize(-4) },
  chevron: { marginLeft: calcDesignSize(10) },
})
