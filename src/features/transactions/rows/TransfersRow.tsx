import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/ui/format/dates'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatCryptoFraction, formatFiatFraction } from '@/ui/format/numbers'
import { Badge } from '@/ui/labels/Badge'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, type ColorKey } from '@/ui/tokens'
import type { TransactionAsset, TransactionGroup } from '@/features/customer/transactions/transactionModel'

interface TransfersRowProps {
  item: TransactionGroup
  index: number
  /** The number of rows in the list. */
  length: number
  noMargin?: boolean
  onItemPress?: () => void
}

const kinds: Record<string, { label: string; sign: string } | undefined> = {
  CARD_ON_RAMP: { label: 'Buy', sign: '+' },
  BANK_ON_RAMP: { label: 'Buy', sign: '+' },
  CARD_OFF_RAMP: { label: 'Sell', sign: '-' },
  BANK_OFF_RAMP: { label: 'Sell', sign: '-' },
}

const badges: Record<string, { text: string; color: ColorKey; background: ColorKey } | undefined> = {
  DONE: { text: 'Done', color: 'green-60', background: 'green-10' },
  WAITING: { text: 'Waiting', color: 'yellow-60', background: 'yellow-10' },
  CANCELLED: { text: 'Cancelled', color: 'red-60', background: 'red-10' },
  PROCESSING: { text: 'Processing', color: 'blue-50', background: 'blue-5' },
}

/** The list row of an order to buy or sell crypto. */
export function TransfersRow({ item, index, length, noMargin, onItemPress }: TransfersRowProps) {
  const isSale = item.initTransactionType === 'BANK_OFF_RAMP'
  const paid = { asset: item.paidAsset, amount: item.amountPaid }
  const bought = { asset: item.destinationAsset, amount: item.amountBought }
  const [crypto, fiat] = isSale ? [paid, bought] : [bought, paid]
  const { label = '', sign = '' } = kinds[item.initTransactionType ?? ''] ?? {}
  const badge = badges[item.transactionStepsStatus ?? '']
  const isLast = index === length - 1

  return (
    <Touchable
      testID={`transfer-${index}`}
      onPress={onItemPress}
      style={[styles.row, !isLast && !noMargin && styles.spaceBelow]}
    >
      <View style={styles.left}>
        <AssetPicture asset={crypto.asset} />
        <View style={styles.texts}>
          <Text
            size={17}
            weight="semi-bold"
            numberOfLines={1}
          >{`${label} ${crypto.asset?.symbol ?? ''}`}</Text>
          <View style={styles.state}>
            <Text size={13} color={colors['grey-60']}>
              {formatDate(item.createdAt ?? '', 'MMM DD, hh:mmA')}
            </Text>
            <Badge
              text={badge?.text}
              color={colors[badge?.color ?? 'grey-60']}
              backgroundColor={colors[badge?.background ?? 'blue-20']}
            />
          </View>
        </View>
      </View>
      <View style={styles.right}>
        <View style={styles.values}>
          <Text size={17} textAlign="right">{`${sign} ${formatCryptoFraction(crypto.amount)}`}</Text>
          <Text size={13} color={colors['grey-60']} textAlign="right">
            {`${getFiatSymbol(fiat.asset?.symbol)}${formatFiatFraction(fiat.amount)}`}
          </Text>
        </View>
        <Icon name="chevron-right" size={20} color={colors['grey-50']} />
      </View>
    </Touchable>
  )
}

const AssetPicture = ({ asset }: { asset?: TransactionAsset }) => (
  <View>
    <Image source={{ uri: asset?.logoUrl }} width={40} height={40} style={styles.picture} />
    {!!asset?.chainLogoUrl && (
      <View style={styles.chain}>
        <Image source={{ uri: asset.chainLogoUrl }} width={16} height={16} />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  spaceBelow: { marginBottom: calcDesignSize(16) },
  left: { width: '70%', flexDirection: 'row', alignItems: 'center' },
  picture: { borderRadius: calcDesignSize(20) },
  chain: {
    position: 'absolute',
    right: calcDesignSize(-4),
    bottom: calcDesignSize(-4),
    borderRadius: calcDesignSize(8),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['primary-white'],
    overflow: 'hidden',
  },
  texts: { flexShrink: 1, marginLeft: calcDesignSize(10) },
  state: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(4) },
  right: { width: '30%', flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  values: { flexShrink: 1 },
})
