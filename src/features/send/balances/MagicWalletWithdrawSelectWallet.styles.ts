import { StyleSheet } from 'react-native'
import { space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  network: { flexDirection: 'row', alignItems: 'flex-start', gap: space('spacing_6') },
  networkText: { flex: 1 },
  field: { marginTop: space('spacing_24') },
})
