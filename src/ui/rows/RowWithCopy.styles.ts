import { StyleSheet } from 'react-native'
import { calcDesignSize, figureFont } from '../tokens'

export const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-end' },
  gapBelow: { marginBottom: calcDesignSize(20) },
  texts: { width: '85%' },
  labelLine: { flexDirection: 'row', alignItems: 'center' },
  afterLabel: { marginLeft: calcDesignSize(4) },
  valueLine: { marginTop: calcDesignSize(4) },
  value: figureFont,
})
