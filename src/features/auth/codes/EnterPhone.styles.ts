import { StyleSheet } from 'react-native'
import { calcDesignSize, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  number: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space('spacing_10'),
    marginTop: space('spacing_24'),
  },
  countryCode: {
    height: calcDesignSize(44),
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_8'),
    paddingHorizontal: space('spacing_12'),
    borderRadius: calcDesignSize(12),
    backgroundColor: '#E7E7EA',
  },
  flag: { borderRadius: calcDesignSize(12) },
  digits: { flex: 1 },
})
