import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { ExternalCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import { trimWalletAddress } from '@/ui/format/numbers'
import { Logo } from '@/ui/images/Logo'
import { Text } from '@/ui/primitives/Text'
import { space } from '@/ui/tokens'
import { getWalletImageUrl, useWalletInfoAndImages } from './walletImages'

interface WalletLineProps {
  wallet: ExternalCryptoWallet
  style?: StyleProp<ViewStyle>
}

/** Names a linked wallet above the list of its tokens. */
export function WalletLine({ wallet, style }: WalletLineProps) {
  const { data: listings } = useWalletInfoAndImages()
  const image = getWalletImageUrl(wallet, listings)
  return (
    <View style={[styles.line, style]}>
      {!!image && <Logo uri={image} size={18} />}
      <Text size={15} weight="medium">
        {trimWalletAddress(wallet.address)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_4') },
})
