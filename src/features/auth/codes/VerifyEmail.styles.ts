import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  instructions: { alignItems: 'center' },
  card: {
    alignSelf: 'stretch',
    gap: space('spacing_20'),
    padding: space('spacing_20'),
    borderRadius: calcDesignSize(24),
    backgroundColor: colors['primary-white'],
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_14'),
  },
  rowIcon: {
    width: calcDesignSize(44),
    height: calcDesignSize(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: calcDesignSize(22),
    backgroundColor: colors['blue-5'],
  },
  rowTexts: { flex: 1 },
})
