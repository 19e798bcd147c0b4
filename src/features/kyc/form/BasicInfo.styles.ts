import { StyleSheet } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'

export const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  fields: { gap: calcDesignSize(12) },
  pair: { flexDirection: 'row', gap: calcDesignSize(12) },
  half: { flex: 1 },
  address: { marginTop: calcDesignSize(16) },
  foldSpace: { height: calcDesignSize(100) },
})
