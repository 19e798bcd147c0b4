import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '../tokens'

export const styles = StyleSheet.create({
  page: { backgroundColor: colors['primary-grey'], flex: 1 },
  separator: { width: '68%' },
  row: {
    alignItems: 'center',
    backgroundColor: colors['primary-white'],
    flexDirection: 'row',
    padding: space('spacing_16'),
  },
  rounded: { borderRadius: calcDesignSize(20) },
  logos: { marginRight: space('spacing_16') },
  logo: { borderRadius: calcDesignSize(25) },
  chainLogo: {
    borderColor: colors['primary-white'],
    borderRadius: calcDesignSize(12),
    borderWidth: calcDesignSize(1),
    bottom: calcDesignSize(-4),
    position: 'absolute',
    right: calcDesignSize(-4),
  },
  symbol: { flexShrink: 1, marginRight: calcDesignSize(8) },
  mark: { marginLeft: 'auto', paddingLeft: calcDesignSize(8) },
})
