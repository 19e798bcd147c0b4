import { TextInput, View } from 'react-native'
import type { SendAsset } from '@/features/send/sendAsset'
import type { MagicWalletAccount } from '@/features/wallet/walletModel'
import { numberWithSpaces } from '@/ui/format/numbers'
import { keepCaret } from '@/ui/inputs/keepCaret'
import { calculateFontSize } from '@/ui/inputs/quoteAmount'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { QuoteLogo } from '@/ui/inputs/QuoteLogo'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors } from '@/ui/tokens'
import { AmountSlider } from './AmountSlider'
import { TopupCTA } from './TopupCTA'
import { styles } from './VaultAmountInput.styles'
import { isStablecoin, typedAmount } from './vaultAmount'

export interface VaultAmountInputProps {
  asset: SendAsset | null
  /** The account of the wallet that holds the asset. */
  assetAccount?: MagicWalletAccount
  /** Plain decimal text. */
  amount: string
  onAmountChange: (amount: string) => void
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
  goToAssetList: () => void
}

/** How much goes into a vault or comes out of it, typed or as a share of what there is. */
export function VaultAmountInput(props: VaultAmountInputProps) {
  const { asset, amount, onAmountChange, balance, showTopupCTA, isSupportedAssetsFetching } = props
  const notice = isSupportedAssetsFetching ? null : props.invalidAmountMsg
  const shown = numberWithSpaces(amount)

  function edit(text: string) {
    const typed = typedAmount(text, shown)
    if (typed !== undefined) onAmountChange(typed)
  }

  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text size={15} color={colors['grey-60']}>{`Balance: ${props.selectedAssetBalance}`}</Text>
        {!!notice && (
          <View role="alert">
            <Text size={15} color={colors['red-50']}>
              {notice}
            </Text>
          </View>
        )}
        {!!props.worth && (
          <Text size={15} color={colors['grey-60']}>
            {`~${props.worth}`}
          </Text>
        )}
      </View>
      <View style={styles.amountRow}>
        <QuoteLogo asset={asset && { ...asset, logoUrl: asset.logo_url }} />
        <TextInput
          value={shown}
          onChange={keepCaret}
          onChangeText={edit}
          placeholder="100"
          placeholderTextColor={colors['grey-50']}
          inputMode="decimal"
          allowFontScaling={false}
          editable={!showTopupCTA}
          autoComplete="off"
          aria-label="Amount"
          aria-invalid={!!notice}
          style={[
            styles.input,
            { fontSize: calculateFontSize(shown, getTradingAssetSymbol(asset).length > 3) },
          ]}
          testID="amount-input"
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
          onChange={onAmountChange}
        />
      )}
    </View>
  )
}

function CurrencyButton(props: VaultAmountInputProps) {
  const { showTopupCTA, isSupportedAssetsFetching, isSingleSupportedAsset, assetAccount } = props
  const text = showTopupCTA ? props.currency : assetAccount?.accountName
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
