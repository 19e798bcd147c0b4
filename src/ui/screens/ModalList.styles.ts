import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '../tokens'

export const styles = StyleSheet.create({
  page: { backgroundColor: colors['primary-grey'], flex: 1 },
  separator: { width: '68%' },
  rounded: { borderRadius: calcDesignSize(20) },
})
