import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { SelectionMark } from '@/ui/pickers/SelectionMark'
import { AssetRow } from '@/ui/rows/AssetRow'

interface AssetCardProps {
  item: AvailableAsset
  isSelected: boolean
  setSelectedAsset: (item: AvailableAsset) => void
}

/** One of the tokens that incoming euros can be converted to. */
export const AssetCard = ({ item, isSelected, setSelectedAsset }: AssetCardProps) => (
  <AssetRow
    asset={item}
    isSelected={isSelected}
    mark={<SelectionMark isSelected={isSelected} />}
    onPress={() => !isSelected && setSelectedAsset(item)}
  />
)
