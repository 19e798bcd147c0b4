import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  section: { marginTop: space('spacing_16') },
  list: { gap: space('spacing_16'), marginTop: space('spacing_16') },
  nothing: { alignItems: 'center', gap: space('spacing_8'), paddingVertical: space('spacing_24') },
  walletIcon: {
    width: calcDesignSize(40),
    height: calcDesignSize(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['blue-5'],
  },
  // The last row comes clear of the search.
  end: { height: calcDesignSize(70) },
})
