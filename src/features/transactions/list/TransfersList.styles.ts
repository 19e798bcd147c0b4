import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

export const styles = StyleSheet.create({
  list: { flex: 1, marginTop: calcDesignSize(28) },
  fill: { flexGrow: 1, flexShrink: 1 },
  emptyCard: {
    height: '80%',
    justifyContent: 'center',
    backgroundColor: colors['primary-white'],
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
  },
})
