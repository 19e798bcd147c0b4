import { StyleSheet, View } from 'react-native'
import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { UiUtil } from '../controllers/UiUtil'
import { DataUtil } from '../explorer/DataUtil'
import { ExplorerCtrl } from '../explorer/ExplorerCtrl'
import { ExplorerUtil } from '../explorer/ExplorerUtil'
import { SvgChevron } from '../kit/icons'
import { Text } from '../kit/Text'
import { useTheme } from '../kit/theme'
import { Touchable } from '../kit/Touchable'
import { WalletImage } from '../kit/WalletImage'

interface WalletRowProps {
  name: string
  imageUrl?: string
  /** Cuts off a long name. */
  isNarrow?: boolean
  onPress: () => void
}

export function WalletRow({ name, imageUrl, isNarrow, onPress }: WalletRowProps) {
  return (
    <Touchable style={styles.row} aria-label={name} onPress={onPress}>
      <WalletImage url={imageUrl} />
      <Text size={17} weight="semi-bold" numberOfLines={1} style={isNarrow ? styles.narrow : styles.name}>
        {name}
      </Text>
      <SvgChevron fill={colors['grey-60']} style={styles.chevron} />
    </Touchable>
  )
}

export function WalletRule() {
  const { overlayThin } = useTheme()
  return <View style={[styles.rule, { backgroundColor: overlayThin }]} />
}

/** Opens a wallet app with the pairing code, and stores the wallet as the last one that the customer chose. */
export function WalletItem({
  walletInfo,
  currentWCURI,
}: {
  walletInfo: WalletListing
  currentWCURI: string
}) {
  const { name, image_id: imageId, mobile } = walletInfo
  function open() {
    if (!currentWCURI) return
    DataUtil.setRecentWallet(walletInfo)
    void ExplorerUtil.navigateDeepLink(mobile?.universal, mobile?.native, currentWCURI)
  }
  return (
    <WalletRow
      isNarrow
      name={UiUtil.getWalletName(name, true)}
      imageUrl={ExplorerCtrl.getWalletImageUrl(imageId)}
      onPress={open}
    />
  )
}

interface CustomWalletItemProps {
  /** Here `image_id` is the whole address of the image. */
  walletInfo: Pick<WalletListing, 'id' | 'name' | 'image_id'>
  onPress: () => void
}

/** A wallet app that is not among the listed ones. */
export const CustomWalletItem = ({ walletInfo, onPress }: CustomWalletItemProps) => (
  <WalletRow name={walletInfo.name} imageUrl={walletInfo.image_id} onPress={onPress} />
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_12'),
    paddingVertical: space('spacing_12'),
    paddingHorizontal: space('spacing_16'),
  },
  name: { flexShrink: 1 },
  narrow: { maxWidth: calcDesignSize(100) },
  chevron: { marginLeft: 'auto' },
  rule: { height: StyleSheet.hairlineWidth, marginHorizontal: calcDesignSize(16) },
})
