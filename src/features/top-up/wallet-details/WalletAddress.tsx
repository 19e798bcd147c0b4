import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { ExternalCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { MagicWallet } from '@/features/customer/wallet/walletModel'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { handleCopy } from '@/ui/helpers/copy'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors, figureFont, space } from '@/ui/tokens'
import type { WalletType } from '../walletTypes'
import { addressParts } from './addressParts'
import { PlaceholderUntilWallet } from './PlaceholderUntilWallet'

interface WalletAddressProps {
  customContainerStyle?: StyleProp<ViewStyle>
  wallet?: MagicWallet | ExternalCryptoWallet | null
  walletType: keyof typeof WalletType
}

/** Only a linked wallet has a name, which is needed to find its picture. */
const imageOf = (wallet: WalletAddressProps['wallet'], listings: Parameters<typeof getWalletImageUrl>[1]) =>
  wallet && 'walletName' in wallet ? getWalletImageUrl(wallet, listings) : null

/**
 * The address of a wallet, which can be copied. Without a wallet, there is only a placeholder, so that nobody sends
 * money to a wrong address.
 */
export function WalletAddress({ customContainerStyle, wallet, walletType }: WalletAddressProps) {
  const { data: chains } = useGetAvailableChains()
  const { data: listings } = useWalletInfoAndImages()
  const chainLogo = chains.find(({ id }) => String(id) === String(wallet?.chainId))?.logoUrl
  const image = imageOf(wallet, listings)
  const address = wallet?.address

  return (
    <ComponentContainer customStyle={[styles.card, customContainerStyle]}>
      <Text size={17} color={colors['grey-60']}>
        Address
      </Text>
      <View style={styles.line}>
        {!!chainLogo && <Image source={{ uri: chainLogo }} width={16} height={16} style={styles.logo} />}
        <View style={styles.address}>
          {address ? (
            <PlaceholderUntilWallet>
              <AddressText address={address} />
            </PlaceholderUntilWallet>
          ) : (
            <SkeletonPlaceholder styleProps={styles.placeholder} />
          )}
        </View>
        <Touchable
          aria-label="Copy Address"
          hitSlop={10}
          onPress={() => address && void handleCopy('Address', address)}
          testID="copy-address"
        >
          <Icon name="copy" size={calcDesignSize(24)} color={colors['blue-50']} />
        </Touchable>
      </View>
      {walletType === 'EXTERNAL_USER_CRYPTO_WALLET' && (
        <View style={styles.columns}>
          <View style={styles.column}>
            <Text size={17} color={colors['grey-60']}>
              Icon
            </Text>
            {!!image && <Image source={{ uri: image }} width={24} height={24} style={styles.logo} />}
          </View>
          <View style={styles.column}>
            <Text size={17} color={colors['grey-60']}>
              Name
            </Text>
            <Text size={17} color={colors['grey-50']}>
              Coming soon
            </Text>
          </View>
        </View>
      )}
    </ComponentContainer>
  )
}

/** People compare the first and the last characters of an address, so these stand out. */
function AddressText({ address }: { address: string }) {
  const { start, firstHalf, secondHalf, end } = addressParts(address)
  return (
    <Text size={15} color={colors['blue-30']} style={figureFont}>
      <Strong>{start}</Strong>
      {`${firstHalf}\n${secondHalf}`}
      <Strong>{end}</Strong>
    </Text>
  )
}

const Strong = ({ children }: { children: string }) => (
  <Text size={15} weight="semi-bold" color={colors['blue-50']} style={figureFont}>
    {children}
  </Text>
)

const styles = StyleSheet.create({
  card: { gap: space('spacing_4') },
  line: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  address: { flex: 1, minWidth: 0 },
  placeholder: { width: calcDesignSize(200), height: calcDesignSize(22), borderRadius: calcDesignSize(4) },
  logo: { borderRadius: calcDesignSize(8) },
  columns: { flexDirection: 'row', marginTop: space('spacing_12') },
  column: { flex: 1, gap: space('spacing_4') },
})
