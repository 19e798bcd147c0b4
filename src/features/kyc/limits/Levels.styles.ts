import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

export const styles = StyleSheet.create({
  list: {
    gap: calcDesignSize(8),
    padding: calcDesignSize(8),
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['primary-white'],
  },
  level: { gap: calcDesignSize(8), padding: calcDesignSize(12) },
  current: { borderRadius: calcDesignSize(12), backgroundColor: '#f3f7fe' },
  row: { flexDirection: 'row', gap: calcDesignSize(12) },
  texts: { flex: 1, gap: calcDesignSize(2) },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  button: { alignSelf: 'flex-end', width: 'auto', paddingHorizontal: calcDesignSize(16) },
})
