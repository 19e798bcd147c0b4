import { StyleSheet } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'

export const styles = StyleSheet.create({
  network: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: calcDesignSize(8),
    marginBottom: calcDesignSize(24),
  },
  networkText: { flexShrink: 1 },
  secondTitle: { marginBottom: calcDesignSize(8), marginTop: calcDesignSize(24) },
})
