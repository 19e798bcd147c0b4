import { StyleSheet, View } from 'react-native'
import { settings } from '@/platform/settings'
import { handleOpenLinks } from '../helpers/openLinks'
import { getImageUrl } from '../primitives/assets'
import { Image } from '../primitives/Image'
import { Text } from '../primitives/Text'
import { colors, space } from '../tokens'

/** Says what euros and dollars become in the wallet, and who issues it. */
export function AddModalContent() {
  return (
    <View style={styles.note}>
      <Text size={17}>
        When you add funds in EUR or USD, we convert them to digital equivalents:
        <Strong text=" EURA " />
        for EUR and
        <Strong text=" USDC " />
        for USD. These are stablecoins issued by trusted partners and pegged 1:1 to their respective
        currencies. Learn more about these issuers here:
        <Link text=" Angle (EURA) " address={settings.EURA_ISSUER_PAGE} />
        and
        <Link text=" Circle (USDC)" address={settings.USDC_ISSUER_PAGE} />.
      </Text>
      <View style={styles.coins}>
        <Image source={{ uri: getImageUrl('ERAIcon') }} width={32} height={32} />
        <Image source={{ uri: getImageUrl('USDCIcon') }} width={32} height={32} />
      </View>
    </View>
  )
}

const Strong = ({ text }: { text: string }) => (
  <Text size={17} weight="semi-bold">
    {text}
  </Text>
)

const Link = ({ text, address }: { text: string; address: string }) => (
  <Text size={17} color={colors['blue-50']} role="link" onPress={() => handleOpenLinks(address)}>
    {text}
  </Text>
)

const styles = StyleSheet.create({
  note: { gap: space('spacing_12') },
  coins: { flexDirection: 'row', gap: space('spacing_8') },
})
