import { View } from 'react-native'
import { ShadowedImage } from '../images/ShadowedImage'
import { injectedHooks } from '../layout/injectedHooks'
import { Image } from '../primitives/Image'
import { styles } from './QuoteInputs.styles'
import type { QuoteAsset } from './quoteAssets'

export interface QuoteLogoProps {
  asset?: QuoteAsset | null
  /** Whether the account's logo can take the place of the asset's logo. Default: true. */
  shouldShowMagicWalletAccountAssetLogo?: boolean
}

/**
 * The logo of the account that holds the asset. If the account holds several assets, the asset's logo is a badge on it.
 */
export function QuoteLogo({ asset, shouldShowMagicWalletAccountAssetLogo = true }: QuoteLogoProps) {
  const account = injectedHooks.useAccountOf(asset ?? undefined)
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
