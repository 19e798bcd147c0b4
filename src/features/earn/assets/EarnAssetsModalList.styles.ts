import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

export const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors['primary-grey'] },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(12),
    padding: calcDesignSize(16),
    backgroundColor: colors['primary-white'],
  },
  name: { flex: 1 },
  line: {
    height: calcDesignSize(0.5),
    marginLeft: calcDesignSize(68),
    backgroundColor: colors['grey-20'],
  },
  noMark: { width: calcDesignSize(24) },
})
