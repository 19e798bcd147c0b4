import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { SendAsset } from '@/features/send/sendAsset'
import type { MagicWalletAccount } from '@/features/wallet/walletModel'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import type { AvailableChain } from '@/services/user/chainApi'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { SelectionMark } from '@/ui/pickers/SelectionMark'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { AssetLogo } from '@/ui/rows/AssetLogo'
import { colors } from '@/ui/tokens'
import type { EarnAssetsModalListParams } from '../screens'
import { styles } from './EarnAssetsModalList.styles'
import { choiceOf, matching, tokensToChoose } from './pickerAccounts'

interface AccountDetailsProps extends Pick<
  EarnAssetsModalListParams,
  'list' | 'selectedAssets' | 'smallIcons' | 'hideBalances'
> {
  account: MagicWalletAccount
  chains: readonly AvailableChain[]
  search: string
  onChoose: (asset: SendAsset) => void
}

/** An account that is one choice, or one with a choice of tokens below it. */
export function AccountDetails({ account, chains, search, onChoose, ...params }: AccountDetailsProps) {
  const { accountName, asset, balance, quoteValues } = account
  const selectedId = params.selectedAssets?.asset?.id
  const selectedAccount = useMagicWalletStore(state =>
    state.getMagicWalletAccountBasedOnAsset(selectedId ?? ''),
  )
  const euroId = useMagicWalletStore(state => state.getEuroQuoteAsset())?.id ?? ''
  const tokens = tokensToChoose(account, params.list, chains)
  const isSingle = tokens.length < 2
  const choice = choiceOf(account, tokens)

  const inEuros = formatFractionBasedOnDecimals(quoteValues?.[euroId])
  const amount = inEuros === '0' ? '0' : formatFractionBasedOnDecimals(balance)
  return (
    <View>
      <Row
        logo={<AssetLogo url={asset.logoUrl} />}
        name={accountName}
        values={params.hideBalances ? undefined : [`${getFiatSymbol(accountName)}${amount}`, `€${inEuros}`]}
        isSelected={isSingle ? selectedAccount?.accountName === accountName : undefined}
        onPress={isSingle && choice ? () => onChoose(choice) : undefined}
        testID={`account-${accountName}`}
      />
      {!isSingle &&
        matching(tokens, search).map(token => (
          <View key={token.assetId}>
            <View style={styles.line} />
            <Row
              logo={
                !!token.asset?.logoUrl && (
                  <AssetLogo
                    url={token.asset.logoUrl}
                    chainLogoUrl={token.chainLogoUrl}
                    size={params.smallIcons ? 40 : 50}
                  />
                )
              }
              name={token.symbol}
              values={[
                getFiatSymbol(asset.symbol) + formatFractionBasedOnDecimals(token.balance),
                `€${formatFractionBasedOnDecimals(token.quote_values?.[euroId])}`,
              ]}
              isSelected={selectedId === token.assetId}
              onPress={() => onChoose(token)}
              testID={`asset-${token.symbol}`}
            />
          </View>
        ))}
    </View>
  )
}

interface RowProps {
  logo: ReactNode
  name?: string
  /** In the account's own currency and in euros. */
  values?: [string, string]
  /** Left out, the row is no choice. */
  isSelected?: boolean
  onPress?: () => void
  testID: string
}

const Row = ({ logo, name, values, isSelected, onPress, testID }: RowProps) => (
  <Touchable
    role="radio"
    aria-checked={isSelected}
    aria-label={name}
    onPress={onPress}
    style={styles.row}
    testID={testID}
  >
    {logo}
    <Text size={17} weight="semi-bold" numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {values && (
      <View>
        <Text size={17} textAlign="right">
          {values[0]}
        </Text>
        <Text size={13} color={colors['grey-60']} textAlign="right">
          {values[1]}
        </Text>
      </View>
    )}
    {isSelected === undefined ? <View style={styles.noMark} /> : <SelectionMark isSelected={isSelected} />}
  </Touchable>
)
