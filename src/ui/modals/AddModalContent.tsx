import { StyleSheet, View } from 'react-native'
import { settings } from '@/platform/settings'
import { handleOpenLinks } from '../helpers/openLinks'
import { getImageUrl } from '../primitives/assets'
import { Image } from '../primitives/Image'
import { Strong, TextLink } from '../primitives/inlineText'
import { Text } from '../primitives/Text'
import { space } from '../tokens'

/** Explains which tokens euros and dollars become in the wallet, and who issues them. */
export function AddModalContent() {
  return (
    <View style={styles.note}>
      <Text size={17}>
        When you add funds in EUR or USD, we convert them to digital equivalents:
        <Strong> EURA </Strong>
        for EUR and
        <Strong> USDC </Strong>
        for USD. These are stablecoins issued by trusted partners and pegged 1:1 to their respective
        currencies. Learn more about these issuers here:
        <TextLink onPress={() => handleOpenLinks(settings.EURA_ISSUER_PAGE)}> Angle (EURA) </TextLink>
        and
        <TextLink onPress={() => handleOpenLinks(settings.USDC_ISSUER_PAGE)}> Circle (USDC)</TextLink>.
      </Text>
      <View style={styles.coins}>
        <Image source={{ uri: getImageUrl('ERAIcon') }} width={32} height={32} />
        <Image source={{ uri: getImageUrl('USDCIcon') }} width={32} height={32} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  note: { gap: space('spacing_12') },
  coins: { flexDirection: 'row', gap: space('spacing_8') },
})
