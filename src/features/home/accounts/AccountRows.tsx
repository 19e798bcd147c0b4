import { StyleSheet, View } from 'react-native'
import type { AllBalances, AvailableAsset, MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import type { AvailableChain } from '@/services/user/chainApi'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFiatFraction } from '@/ui/format/numbers'
import { SelectionMark } from '@/ui/pickers/SelectionMark'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { TokenLogoWithChain } from '@/ui/rows/TokenLogoWithChain'
import { calcDesignSize, colors } from '@/ui/tokens'

interface LineProps {
  logoUrl?: string
  title: string
  value: string
  valueInEuros?: string
  isSelected: boolean
}

const fiat = (currency: string | undefined, amount: string | undefined) =>
  `${getFiatSymbol(currency)}${formatFiatFraction(amount)}`

const HeadLine = ({ logoUrl, title, value, valueInEuros, isSelected }: LineProps) => (
  <View style={styles.line}>
    {!!logoUrl && <TokenLogoWithChain tokenLogoUrl={logoUrl} />}
    <Text size={17} weight="semi-bold" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    <View style={styles.values}>
      <Text size={17}>{value}</Text>
      {!!valueInEuros && (
        <Text size={13} color={colors['grey-60']}>
          {valueInEuros}
        </Text>
      )}
    </View>
    <SelectionMark isSelected={isSelected} />
  </View>
)

interface SingleRowItemProps {
  all: AllBalances
  isSelected: boolean
  onPress: () => void
}

/** The row that selects the balance of the whole wallet. */
export const SingleRowItem = ({ all, isSelected, onPress }: SingleRowItemProps) => (
  <Touchable style={styles.card} onPress={onPress} aria-selected={isSelected} testID="balance-card-All">
    <HeadLine
      logoUrl={all.logoUrl}
      title="All"
      value={fiat(all.balanceSymbol, all.totalBalance)}
      isSelected={isSelected}
    />
  </Touchable>
)

interface RowItemProps {
  account: MagicWalletAccount
  euro?: AvailableAsset
  chains: readonly AvailableChain[]
  isSelected: boolean
  onPress: () => void
}

/** The row that selects one currency account, with the account's tokens below. */
export function RowItem({ account, euro, chains, isSelected, onPress }: RowItemProps) {
  const { accountName, asset, balance, quoteValues, assetBalances } = account
  return (
    <Touchable
      style={styles.card}
      onPress={onPress}
      aria-selected={isSelected}
      testID={`balance-card-${accountName}`}
    >
      <HeadLine
        logoUrl={asset.logoUrl}
        title={accountName}
        value={fiat(asset.symbol, balance)}
        valueInEuros={fiat(euro?.symbol, quoteValues[euro?.id ?? ''])}
        isSelected={isSelected}
      />
      {assetBalances.map(token => (
        <View key={token.assetId} style={[styles.line, styles.token]}>
          {!!token.logo_url && (
            <TokenLogoWithChain
              size={28}
              tokenLogoUrl={token.logo_url}
              chainLogoUrl={chains.find(({ id }) => id === token.chain_id)?.logoUrl}
            />
          )}
          <Text size={15} color={colors['grey-60']} numberOfLines={1} style={styles.title}>
            {token.symbol}
          </Text>
          <Text size={15} color={colors['grey-60']}>
            {fiat(asset.symbol, token.balance)}
          </Text>
        </View>
      ))}
    </Touchable>
  )
}

const markWidth = calcDesignSize(24)

const styles = StyleSheet.create({
  card: {
    padding: calcDesignSize(16),
    gap: calcDesignSize(16),
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['primary-white'],
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(10) },
  // Aligns the tokens' amounts with the amount of the account above.
  token: { paddingLeft: calcDesignSize(50), paddingRight: markWidth + calcDesignSize(10) },
  title: { flex: 1 },
  values: { alignItems: 'flex-end' },
})
