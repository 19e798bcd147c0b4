import { StyleSheet, View } from 'react-native'
import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import type { SendAsset } from '@/features/customer/wallet/walletTokens'
import { isStablecoin } from '@/ui/format/currencies'
import { AmountField } from '@/ui/inputs/AmountField'
import { BalanceLine } from '@/ui/inputs/BalanceLine'
import { readTypedAmount } from '@/ui/inputs/quoteAmount'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { QuoteLogo } from '@/ui/inputs/QuoteLogo'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { AmountSlider } from './AmountSlider'
import { TopupCTA } from './TopupCTA'

export interface VaultAmountInputProps {
  asset: SendAsset | null
  /** The account of the wallet that holds the asset. */
  assetAccount?: MagicWalletAccount
  /** Plain decimal text. */
  amount: string
  /** All is what the slider gives at its end: a figure that is typed is that figure. */
  onAmountChange: (amount: string, isAll?: boolean) => void
  /** The most there is, as decimal text. */
  balance: string
  /** The same as it is told. */
  selectedAssetBalance: string
  /** What all of it is worth, for a coin. */
  worth?: string
  invalidAmountMsg: string | null
  /** Of the pool. */
  currency: string
  /** The wallet holds nothing that the pool takes. */
  showTopupCTA?: boolean
  isSingleSupportedAsset: boolean
  isSupportedAssetsFetching: boolean
  /** The vault has told what it takes or pays out. */
  isAssetKnown: boolean
  goToAssetList: () => void
}

/** How much goes into a vault or comes out of it, typed or as a share of what there is. */
export function VaultAmountInput(props: VaultAmountInputProps) {
  const { asset, amount, onAmountChange, balance, showTopupCTA, isSupportedAssetsFetching } = props
  const notice = isSupportedAssetsFetching ? null : props.invalidAmountMsg

  function edit(text: string, shown: string) {
    const typed = readTypedAmount(text, shown, true)
    if (typed !== undefined) onAmountChange(typed)
  }

  return (
    <View style={styles.card}>
      <BalanceLine balance={props.selectedAssetBalance} notice={notice}>
        {!!props.worth && (
          <Text size={15} color={colors['grey-60']}>
            {`~${props.worth}`}
          </Text>
        )}
      </BalanceLine>
      <View style={styles.amountRow}>
        <QuoteLogo asset={asset && { ...asset, logoUrl: asset.logo_url || asset.asset?.logoUrl }} />
        <AmountField
          amount={amount}
          onEdit={edit}
          editable={!showTopupCTA}
          isInvalid={!!notice}
          hasLongSymbol={getTradingAssetSymbol(asset).length > 3}
          style={styles.input}
        />
        <CurrencyButton {...props} />
      </View>
      {showTopupCTA ? (
        <TopupCTA currency={props.currency} />
      ) : (
        <AmountSlider
          amount={amount}
          balance={balance}
          isStable={isStablecoin(asset?.symbol)}
          isAssetKnown={props.isAssetKnown}
          onChange={onAmountChange}
        />
      )}
    </View>
  )
}

function CurrencyButton(props: VaultAmountInputProps) {
  const { showTopupCTA, isSupportedAssetsFetching, isSingleSupportedAsset, asset, assetAccount } = props
  const text = showTopupCTA ? props.currency : (assetAccount?.accountName ?? getTradingAssetSymbol(asset))
  // Without an asset the pool's catalogue has not come, and there is nothing to choose from.
  const isFixed = showTopupCTA || isSingleSupportedAsset || !text
  return (
    <Touchable
      aria-label={isFixed ? text : `${text} Change asset`}
      disabled={isFixed || isSupportedAssetsFetching}
      onPress={props.goToAssetList}
      style={styles.asset}
      testID="asset-button"
    >
      {isSupportedAssetsFetching ? (
        <SkeletonPlaceholder styleProps={styles.assetSkeleton} />
      ) : (
        <>
          <Text size={34} color={colors['grey-60']} numberOfLines={1} style={styles.symbol}>
            {text}
          </Text>
          {!isFixed && <Icon name="chevron-down" size={calcDesignSize(24)} color={colors['grey-60']} />}
        </>
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: space('spacing_12'),
    padding: space('spacing_16'),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  amountRow: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  input: { flex: 1, minWidth: 0 },
  asset: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', maxWidth: '40%' },
  symbol: { flexShrink: 1 },
  assetSkeleton: { width: calcDesignSize(50), height: calcDesignSize(26), borderRadius: calcDesignSize(13) },
})
