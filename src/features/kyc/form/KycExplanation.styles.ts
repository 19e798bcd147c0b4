import { StyleSheet } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'

export const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: calcDesignSize(8), paddingHorizontal: calcDesignSize(16) },
  checklist: { gap: calcDesignSize(16), marginTop: calcDesignSize(24) },
  row: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(12) },
  completed: { opacity: 0.2 },
  texts: { flex: 1, gap: calcDesignSize(2) },
})
