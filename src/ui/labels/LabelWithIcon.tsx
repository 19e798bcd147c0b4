import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { LogoLabel } from './LogoLabel'

interface LabelWithIconProps {
  /** The chain is found by `chain_id`. Its logo is shown only if the asset has a logo, too. */
  selectedAsset?: { chain_id?: number | null; logo_url?: string | null } | null
  customLogo?: string | null
  customText?: string
  customStyle?: StyleProp<ViewStyle>
  customLogoStyle?: StyleProp<ImageStyle>
  customTextStyle?: StyleProp<TextStyle>
}

/** A small logo and a label. Default: the chain of an asset. */
export function LabelWithIcon({
  selectedAsset,
  customLogo,
  customText,
  customStyle,
  customLogoStyle,
  customTextStyle,
}: LabelWithIconProps) {
  const { data: chains } = useGetAvailableChains()
  const chain = chains.find(({ id }) => id === selectedAsset?.chain_id)
  return (
    <LogoLabel
      hasLogo={!!(customLogo || selectedAsset?.logo_url)}
      logo={customLogo || chain?.logoUrl}
      logoFrame={1}
      text={customText ?? chain?.chainName}
      style={customStyle}
      logoStyle={customLogoStyle}
      textStyle={customTextStyle}
    />
  )
}
