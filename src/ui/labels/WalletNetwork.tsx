import type { StyleProp, ViewStyle } from 'react-native'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { LogoLabel } from './LogoLabel'

interface WalletNetworkProps {
  /** The chain is found by its `chain_id` or `chainId`. */
  selectedAsset?: { chain_id?: number | null; chainId?: number | null; logo_url?: string | null } | null
  customLogo?: string | null
  customText?: string
  customStyle?: StyleProp<ViewStyle>
}

/** Logo and name of an asset's chain. */
export function WalletNetwork({ selectedAsset, customLogo, customText, customStyle }: WalletNetworkProps) {
  const { data: chains } = useGetAvailableChains()
  const chain = chains.find(({ id }) => id === selectedAsset?.chain_id || id === selectedAsset?.chainId)
  return (
    <LogoLabel
      hasLogo={!!(customLogo || selectedAsset?.logo_url || chain?.logoUrl)}
      logo={customLogo || chain?.logoUrl}
      logoFrame={0.5}
      text={customText ?? chain?.chainName}
      style={customStyle}
    />
  )
}
