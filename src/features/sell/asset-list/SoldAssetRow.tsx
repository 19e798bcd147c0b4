import { StyleSheet, View } from 'react-native'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { HeldAmount } from '@/features/external-wallets/HeldAmount'
import { WalletLine } from '@/features/external-wallets/WalletLine'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { AssetRow } from '@/ui/rows/AssetRow'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import type { AssetEntry, ListEntry } from './assetRows'

interface SoldAssetRowProps {
  entry: ListEntry
  selectedId?: string
  onPress: (entry: AssetEntry) => void
}

/** One row of the picker: a coin, or a heading, a wallet or a message above the coins. */
export function SoldAssetRow({ entry, selectedId, onPress }: SoldAssetRowProps) {
  const euro = useWalletStore.use.walletEuroQuoteAsset()
  if (entry.type === 'wallet') return <WalletLine wallet={entry.wallet} style={styles.wallet} />
  if (entry.type !== 'asset') {
    return (
      <Text
        size={17}
        weight="medium"
        color={colors['grey-70']}
        style={entry.type === 'title' ? styles.title : styles.nothing}
      >
        {entry.text}
      </Text>
    )
  }
  const { asset, held, wallet, isFirst, isLast } = entry
  const isSelected = !wallet && !!held && asset.id === selectedId
  const value = held?.quote_values[euro?.id ?? '']
  return (
    <AssetRow
      asset={asset}
      logoSize={40}
      isSelected={isSelected}
      mark={
        <View style={styles.mark}>
          {held && <HeldAmount balance={held.balance} value={value} currency={euro?.symbol} />}
          <Icon
            name={isSelected ? 'check' : 'chevron-right'}
            size={calcDesignSize(20)}
            color={colors[isSelected ? 'blue-50' : 'grey-50']}
          />
        </View>
      }
      onPress={() => onPress(entry)}
      style={[isFirst ? styles.first : styles.next, isLast && styles.last]}
    />
  )
}

const corner = calcDesignSize(20)

const styles = StyleSheet.create({
  title: { marginTop: space('spacing_24'), marginBottom: space('spacing_8') },
  nothing: {
    padding: space('spacing_16'),
    borderRadius: corner,
    backgroundColor: colors['primary-white'],
    overflow: 'hidden',
  },
  wallet: { marginVertical: space('spacing_8') },
  mark: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  first: { borderTopLeftRadius: corner, borderTopRightRadius: corner },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors['grey-20'] },
  last: { borderBottomLeftRadius: corner, borderBottomRightRadius: corner },
})
