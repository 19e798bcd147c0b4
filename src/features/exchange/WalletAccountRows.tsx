import { StyleSheet, View } from 'react-native'
import type { MagicWalletAccount, TokenBalance } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { assetOptionOf, type WalletAssetOption } from '@/features/customer/wallet/walletTokens'
import type { AvailableChain } from '@/services/user/chainApi'
import { balanceText } from '@/ui/inputs/amountEntry'
import { BalanceRow } from '@/ui/pickers/BalanceRow'
import { TokenLogoWithChain } from '@/ui/rows/TokenLogoWithChain'
import { calcDesignSize, colors } from '@/ui/tokens'

interface WalletAccountRowsProps {
  account: MagicWalletAccount
  /** The tokens that can be chosen. With fewer than two, the customer chooses the account itself. */
  tokens: readonly TokenBalance[]
  chosenId?: string
  smallIcons?: boolean
  chains: readonly AvailableChain[]
  onPickAccount: (option: WalletAssetOption) => void
  onPickToken: (option: WalletAssetOption) => void
}

/** An account of the wallet. Its tokens follow below if there is more than one to choose from. */
export function WalletAccountRows({
  account: { accountName, asset, balance, quoteValues },
  tokens,
  chosenId = '',
  smallIcons,
  chains,
  onPickAccount,
  onPickToken,
}: WalletAccountRowsProps) {
  const wallet = useMagicWalletStore()
  const euro = wallet.getEuroQuoteAsset()
  const amounts = (held: string, values?: Record<string, string>): [string, string] => [
    balanceText(held, accountName),
    balanceText(values?.[euro?.id ?? ''] ?? '0', euro?.symbol),
  ]
  const isSingle = tokens.length < 2
  const isChosen = wallet.getMagicWalletAccountBasedOnAsset(chosenId)?.accountName === accountName

  function pickAccount() {
    const token = tokens[0] ?? wallet.getAssetDetailsFromMagicWallet(accountName === 'USD' ? 'USDC' : 'EURA')
    if (token) onPickAccount(assetOptionOf(token, chains))
  }

  return (
    <View>
      <BalanceRow
        logo={<TokenLogoWithChain tokenLogoUrl={asset.logoUrl} />}
        name={accountName}
        values={amounts(balance, quoteValues)}
        isSelected={isSingle ? isChosen : undefined}
        onPress={isSingle ? pickAccount : undefined}
        testID={`account-${accountName}`}
      />
      {!isSingle &&
        tokens.map(token => {
          const option = assetOptionOf(token, chains)
          return (
            <View key={token.assetId}>
              <View style={styles.separator} />
              <BalanceRow
                testID={`asset-${token.symbol}`}
                logo={
                  <TokenLogoWithChain
                    tokenLogoUrl={token.logo_url}
                    chainLogoUrl={option.chainLogoUrl}
                    size={smallIcons ? 40 : 50}
                  />
                }
                name={token.symbol}
                values={amounts(token.balance, token.quote_values)}
                isSelected={chosenId === token.assetId}
                onPress={() => onPickToken(option)}
              />
            </View>
          )
        })}
    </View>
  )
}

const styles = StyleSheet.create({
  separator: {
    alignSelf: 'flex-end',
    width: '82%',
    height: calcDesignSize(1),
    backgroundColor: colors['grey-20'],
  },
})
