import { StyleSheet } from 'react-native'
import { space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  ways: {
    gap: space('spacing_32'),
    marginTop: space('spacing_16'),
  },
  providers: { gap: space('spacing_12') },
  agreement: { paddingHorizontal: space('spacing_24') },
})
