import { StyleSheet } from 'react-native'
import { calcDesignSize, space } from '@/ui/tokens'

/** For pages with two amounts and their rate. */
export const magicWalletExchangeStyles = StyleSheet.create({
  cards: { gap: space('spacing_8'), marginTop: space('spacing_20') },
  rate: { alignItems: 'center', marginTop: 0 },
  end: { height: calcDesignSize(44) },
})
