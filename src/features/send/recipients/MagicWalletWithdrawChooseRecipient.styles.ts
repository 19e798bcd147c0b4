import { StyleSheet } from 'react-native'
import { calcDesignSize, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  section: { marginTop: space('spacing_16') },
  list: { gap: space('spacing_16'), marginTop: space('spacing_16') },
  nothing: { alignItems: 'center', gap: space('spacing_8'), paddingVertical: space('spacing_24') },
  // The last row comes clear of the search.
  end: { height: calcDesignSize(70) },
})
