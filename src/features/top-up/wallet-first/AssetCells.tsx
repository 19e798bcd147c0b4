import { StyleSheet } from 'react-native'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFiatFraction } from '@/ui/format/numbers'
import { Badge } from '@/ui/labels/Badge'
import { CellItem } from '@/ui/rows/CellItem'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { colors, space } from '@/ui/tokens'
import { assetIdOf, type ListedAsset } from './assetGroups'

interface AssetCellsProps<Asset> {
  title?: string
  assets: readonly Asset[]
  /** The balance of an asset in the wallet, or undefined if its values are not shown. */
  heldOf: (asset: Asset) => TokenBalance | undefined
  formatBalance: (balance: string, symbol?: string) => string
  selectedId?: string
  /** Undefined if the assets cannot be selected. */
  onPress?: (asset: Asset) => void
}

/** A card with one group of tokens. */
export function AssetCells<Asset extends ListedAsset>(props: AssetCellsProps<Asset>) {
  const { title, assets, heldOf, formatBalance, selectedId, onPress } = props
  const { data: chains } = useGetAvailableChains()
  const euro = useWalletStore.use.walletEuroQuoteAsset()
  return (
    <ComponentContainer labelName={title} {...titleOnly} handleBorderAndSpacing>
      {assets.map((asset, index) => {
        const chain = chains.find(({ id }) => id === (asset.chain_id ?? asset.chainId))
        const held = heldOf(asset)
        const value = held?.quote_values[euro?.id ?? '']
        return (
          <CellItem
            key={assetIdOf(asset)}
            index={index}
            length={assets.length}
            handleBorderAndSpacing
            title={asset.symbol}
            imageUrl={asset.logo_url ?? asset.logoUrl}
            bottomRightIconUrl={chain?.logoUrl}
            badge={
              <Badge
                text={chain?.chainName}
                color={colors['grey-60']}
                backgroundColor={colors['grey-20']}
                customStyle={styles.badge}
              />
            }
            topValue={held && formatBalance(held.balance, asset.symbol)}
            bottomValue={value && getFiatSymbol(euro?.symbol) + formatFiatFraction(value)}
            isSelected={!!selectedId && assetIdOf(asset) === selectedId}
            isDimmed={!onPress}
            hideArrow={!onPress}
            onItemPress={onPress && (() => onPress(asset))}
            testID={`asset-${asset.symbol}`}
          />
        )
      })}
    </ComponentContainer>
  )
}

const styles = StyleSheet.create({ badge: { marginLeft: space('spacing_6') } })
