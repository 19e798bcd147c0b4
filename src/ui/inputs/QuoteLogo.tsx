import { View } from 'react-native'
import { ShadowedImage } from '../images/ShadowedImage'
import { Image } from '../primitives/Image'
import { styles } from './QuoteInputs.styles'
import type { QuoteAsset } from './quoteAssets'

/** An account of the wallet ("EUR", "USD") with the assets that it holds. */
interface WalletAccount {
  asset?: { logoUrl?: string | null } | null
  assetBalances?: { balance?: string | null }[] | null
}

export interface QuoteLogoProps {
  asset?: QuoteAsset | null
  /** Finds the wallet account that holds an asset, for the assets that the wallet supports. */
  getWalletAccount?: (asset: QuoteAsset) => WalletAccount | null | undefined
  /** Whether the account's logo may stand in for the asset's; true unless said otherwise. */
  shouldShowMagicWalletAccountAssetLogo?: boolean
}

/** The logo of the account that holds the asset, with the asset's own as a badge where the account has several. */
export function QuoteLogo({
  asset,
  getWalletAccount,
  shouldShowMagicWalletAccountAssetLogo = true,
}: QuoteLogoProps) {
  const account = asset && getWalletAccount?.(asset)
  const accountLogo = shouldShowMagicWalletAccountAssetLogo ? account?.asset?.logoUrl : undefined
  const ownLogo = asset?.logo_url || asset?.logoUrl
  const logo = accountLogo || asset?.logoUrl
  if (!logo) return null

  const heldAssets = account?.assetBalances?.filter(({ balance }) => balance !== '0') ?? []
  return (
    <View>
      <ShadowedImage imageUrl={logo} rgbColor={asset?.rgbColor} customImageStyle={styles.logo} />
      {heldAssets.length > 1 && logo !== ownLogo && (
        <View style={styles.badge}>
          <Image
            source={{ uri: ownLogo ?? undefined }}
            width={16}
            height={16}
            style={styles.badgeImage}
            testID="asset-badge"
          />
        </View>
      )}
    </View>
  )
}
