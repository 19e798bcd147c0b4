import { StyleSheet } from 'react-native'
import { calcDesignSize, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  cards: { gap: space('spacing_8') },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space('spacing_16'),
    marginTop: 0,
  },
  personRow: { flexShrink: 1 },
  note: { gap: space('spacing_4'), marginTop: 0 },
  noteTitle: { flexDirection: 'row', justifyContent: 'space-between' },
  // The last card comes clear of the footer.
  end: { height: calcDesignSize(70) },
})
