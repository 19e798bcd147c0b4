import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { SelectionMark } from '@/ui/pickers/SelectionMark'
import { AssetRow } from '@/ui/rows/AssetRow'

interface AssetCardProps {
  item: AvailableAsset
  isSelected: boolean
  setSelectedAsset: (item: AvailableAsset) => void
}

/** One of the tokens that arriving euros can become. */
export const AssetCard = ({ item, isSelected, setSelectedAsset }: AssetCardProps) => (
  <AssetRow
    symbol={item.symbol}
    logoUrl={item.logoUrl}
    chainLogoUrl={item.chainLogoUrl}
    chainName={item.chainName}
    isSelected={isSelected}
    mark={<SelectionMark isSelected={isSelected} />}
    onPress={() => !isSelected && setSelectedAsset(item)}
  />
)
