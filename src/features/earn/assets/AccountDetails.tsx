import { View } from 'react-native'
import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { SelectedTokenBalance } from '@/features/customer/wallet/walletTokens'
import type { AvailableChain } from '@/services/user/chainApi'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { BalanceRow } from '@/ui/pickers/BalanceRow'
import { TokenLogoWithChain } from '@/ui/rows/TokenLogoWithChain'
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
  onChoose: (asset: SelectedTokenBalance) => void
}

/** An account that is itself one choice, or an account with a choice of tokens below it. */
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

  const inEuros = formatFractionBasedOnDecimals(quoteValues[euroId])
  const amount = inEuros === '0' ? '0' : formatFractionBasedOnDecimals(balance)
  return (
    <View>
      <BalanceRow
        logo={<TokenLogoWithChain tokenLogoUrl={asset.logoUrl} />}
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
            <BalanceRow
              logo={
                !!token.asset?.logoUrl && (
                  <TokenLogoWithChain
                    tokenLogoUrl={token.asset.logoUrl}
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
