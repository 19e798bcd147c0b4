import { StyleSheet } from 'react-native'
import { calcDesignSize, figureFont } from '../tokens'

export const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  gapBelow: { marginBottom: calcDesignSize(20) },
  labelSide: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  shrinking: { flexShrink: 1 },
  afterLabel: { marginLeft: calcDesignSize(4) },
  valueSide: { flexDirection: 'row', alignItems: 'flex-start', flexShrink: 1, maxWidth: '80%' },
  skeleton: { width: calcDesignSize(65), height: calcDesignSize(20), borderRadius: calcDesignSize(10) },
  // Not centred across, because a centred child would be as wide as its longest line.
  valueChild: { justifyContent: 'center', flexShrink: 1 },
  values: { alignItems: 'flex-end', flexShrink: 1, marginLeft: calcDesignSize(4) },
  // A browser breaks a long address only if there is a maximum width.
  value: { ...figureFont, maxWidth: '100%' },
  subValue: { marginTop: calcDesignSize(4) },
})
