import { StyleSheet, View } from 'react-native'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import type { EnrichedWallet } from '@/features/external-wallets/externalWalletModel'
import { useWalletStore } from '@/features/external-wallets/walletStore'
import type { TokenBalance } from '@/features/wallet/walletModel'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatCryptoFraction, formatFiatFraction, trimWalletAddress } from '@/ui/format/numbers'
import { Logo } from '@/ui/images/Logo'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { AssetRow } from '@/ui/rows/AssetRow'
import { calcDesignSize, colors, figureFont, space } from '@/ui/tokens'
import type { AssetEntry, ListEntry } from './assetRows'

interface SoldAssetRowProps {
  entry: ListEntry
  selectedId?: string
  onPress: (entry: AssetEntry) => void
}

/** One line of the picker: a coin, or what stands above the coins of a group. */
export function SoldAssetRow({ entry, selectedId, onPress }: SoldAssetRowProps) {
  if (entry.type === 'wallet') return <WalletLine wallet={entry.wallet} />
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
  return (
    <AssetRow
      symbol={asset.symbol}
      logoUrl={asset.logoUrl}
      chainLogoUrl={asset.chainLogoUrl}
      chainName={asset.chainName}
      isSelected={isSelected}
      mark={
        <View style={styles.mark}>
          {held && <Holding held={held} />}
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

/** How much of it there is, and what that is worth. */
function Holding({ held }: { held: TokenBalance }) {
  const euro = useWalletStore.use.walletEuroQuoteAsset()
  const value = held.quote_values?.[euro?.id ?? '']
  return (
    <View>
      <Text size={17} textAlign="right" numberOfLines={1} style={figureFont}>
        {formatCryptoFraction(held.balance)}
      </Text>
      {!!value && (
        <Text size={13} textAlign="right" color={colors['grey-60']} style={figureFont}>
          {getFiatSymbol(euro?.symbol) + formatFiatFraction(value)}
        </Text>
      )}
    </View>
  )
}

function WalletLine({ wallet }: { wallet: EnrichedWallet }) {
  const { data: listings } = useWalletInfoAndImages()
  const image = getWalletImageUrl(wallet, listings)
  return (
    <View style={styles.wallet}>
      {!!image && <Logo uri={image} size={18} />}
      <Text size={15} weight="medium">
        {trimWalletAddress(wallet.address)}
      </Text>
    </View>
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
  wallet: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_4'),
    marginTop: space('spacing_8'),
    marginBottom: space('spacing_8'),
  },
  mark: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  first: { borderTopLeftRadius: corner, borderTopRightRadius: corner },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors['grey-20'] },
  last: { borderBottomLeftRadius: corner, borderBottomRightRadius: corner },
})
