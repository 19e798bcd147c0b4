import { StyleSheet, View } from 'react-native'
import { trimWalletAddress } from '@/ui/format/numbers'
import { Logo } from '@/ui/images/Logo'
import { Text } from '@/ui/primitives/Text'
import { colors, figureFont, space } from '@/ui/tokens'

/** A wallet as the value of a row: its picture and the ends of its address. */
export const AddressValue = ({ logoUrl, address }: { logoUrl?: string | null; address?: string }) => (
  <View style={styles.row}>
    {!!logoUrl && <Logo uri={logoUrl} />}
    {!!address && (
      <Text size={17} weight="medium" color={colors['grey-90']} style={figureFont}>
        {trimWalletAddress(address)}
      </Text>
    )}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_6') },
})
