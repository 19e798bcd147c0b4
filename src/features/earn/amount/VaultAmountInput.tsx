import { StyleSheet, View } from 'react-native'
import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import type { SelectedTokenBalance } from '@/features/customer/wallet/walletTokens'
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
  asset: SelectedTokenBalance | null
  /** The wallet account that holds the asset. */
  assetAccount?: MagicWalletAccount
  /** A plain decimal string. */
  amount: string
  /** `isAll` is true only at the end of the slider. A typed amount stays as it is, even if it equals the balance. */
  onAmountChange: (amount: string, isAll?: boolean) => void
  /** The highest possible amount, as a decimal string. */
  balance: string
  /** The same balance, formatted for display. */
  selectedAssetBalance: string
  /** The value of the whole balance, if the asset is no stablecoin. */
  worth?: string
  invalidAmountMsg: string | null
  /** The pool's currency. */
  currency: string
  /** The wallet holds nothing that the pool accepts. */
  showTopupCTA?: boolean
  isSingleSupportedAsset: boolean
  isSupportedAssetsFetching: boolean
  /** The assets that the vault accepts or pays out have loaded. */
  areAssetsLoaded: boolean
  goToAssetList: () => void
}

/** The amount that goes into a vault or out of it. The customer types it, or chooses a share of the balance. */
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
          areAssetsLoaded={props.areAssetsLoaded}
          onChange={onAmountChange}
        />
      )}
    </View>
  )
}

function CurrencyButton(props: VaultAmountInputProps) {
  const { showTopupCTA, isSupportedAssetsFetching, isSingleSupportedAsset, asset, assetAccount } = props
  const text = showTopupCTA ? props.currency : (assetAccount?.accountName ?? getTradingAssetSymbol(asset))
  // Without a text there is no asset yet, because the pool's assets have not loaded. So there is nothing to choose
  // from.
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
