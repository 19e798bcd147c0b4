import { View } from 'react-native'
import { trimWalletAddress } from '@/ui/format/numbers'
import { Badge } from '@/ui/labels/Badge'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'
import { magicWalletCloudBackupStyles as styles } from './MagicWalletCloudBackupAndRecovery.styles'
import type { useMagicWalletCloudBackupAndRecovery } from './useMagicWalletCloudBackupAndRecovery'

const TOUCH_MARGIN = 10
const ICON = calcDesignSize(20)
const LOGO = 16
/** Number of characters of the address shown at each end. */
const SHOWN = 11

type WalletDetailsCardProps = Pick<
  ReturnType<typeof useMagicWalletCloudBackupAndRecovery>,
  | 'userMagicWallet'
  | 'walletChainInfo'
  | 'magicWalletSupportedAssets'
  | 'supportedAssetsText'
  | 'handleCopy'
  | 'handleOnQRCodePress'
>

const Label = ({ text }: { text: string }) => (
  <Text size={15} color={colors['grey-60']}>
    {text}
  </Text>
)

/** The wallet's address, its network and the assets it can hold. */
export function WalletDetailsCard({
  userMagicWallet,
  walletChainInfo,
  magicWalletSupportedAssets,
  supportedAssetsText,
  handleCopy,
  handleOnQRCodePress,
}: WalletDetailsCardProps) {
  const address = userMagicWallet?.address
  const chainLogo = walletChainInfo && (
    <Image source={{ uri: walletChainInfo.logoUrl }} width={LOGO} height={LOGO} style={styles.logo} />
  )

  return (
    <ComponentContainer>
      <View style={styles.details}>
        <View style={styles.split}>
          <Badge
            type="large"
            text="Wallet details"
            textSize={15}
            color={colors['grey-60']}
            backgroundColor={colors['grey-20']}
            customStyle={styles.detailsBadge}
          />
          <Touchable hitSlop={TOUCH_MARGIN} aria-label="Show QR code" onPress={handleOnQRCodePress}>
            <Icon name="qr-code" size={ICON} color={colors['blue-50']} />
          </Touchable>
        </View>

        {address && (
          <View style={styles.detail}>
            <Label text="Address" />
            <View style={styles.split}>
              <View style={styles.withLogo}>
                {chainLogo}
                <Text size={17} color={colors['blue-50']} numberOfLines={1} style={styles.address}>
                  {trimWalletAddress(address, SHOWN, SHOWN)}
                </Text>
              </View>
              <Touchable
                hitSlop={TOUCH_MARGIN}
                aria-label="Copy address"
                onPress={() => void handleCopy('Address', address)}
              >
                <Icon name="copy" size={ICON} color={colors['blue-50']} />
              </Touchable>
            </View>
          </View>
        )}

        <View style={styles.detail}>
          <Label text="Supported networks" />
          <View style={styles.withLogo}>
            {chainLogo}
            <Text size={17}>Arbitrum</Text>
          </View>
        </View>

        {magicWalletSupportedAssets.length > 0 && (
          <View style={styles.detail}>
            <Label text="Supported Assets" />
            <View style={styles.logos}>
              {magicWalletSupportedAssets.map(({ id, logoUrl }, index) => (
                <Image
                  key={id}
                  source={{ uri: logoUrl }}
                  width={LOGO}
                  height={LOGO}
                  style={[styles.logo, index > 0 && styles.coveringLogo]}
                />
              ))}
            </View>
            <Text size={17}>{supportedAssetsText}</Text>
          </View>
        )}
      </View>
    </ComponentContainer>
  )
}
