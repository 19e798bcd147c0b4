import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AvailableAsset, MagicWalletAccount, TokenBalance } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { balanceText } from '@/ui/inputs/amountEntry'
import { LoadingList } from '@/ui/lists/LoadingList'
import { CellItem } from '@/ui/rows/CellItem'
import { CellSeparator } from '@/ui/rows/CellSeparator'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, space } from '@/ui/tokens'
import { useHeldAccounts } from './useHeldAccounts'

type Values = Record<string, string> | undefined

/** Shows a value in the account's own currency, and also in euros if that is another one. */
function valuesOf({ accountName, asset }: MagicWalletAccount, values: Values, euro?: AvailableAsset) {
  return {
    topValue: balanceText(values?.[asset.id] ?? '0', accountName),
    ...(accountName !== 'EUR' && euro && { bottomValue: balanceText(values?.[euro.id] ?? '0', euro.symbol) }),
  }
}

interface VerticalBalancesListProps {
  onBalancePress: (balance: TokenBalance) => void
}

/** All accounts with their tokens. An account with only one token stands for that token. */
export function VerticalBalancesList({ onBalancePress }: VerticalBalancesListProps) {
  const accounts = useHeldAccounts()
  const selectedId = useMagicWalletStore.use.withdrawState().selectedBalance?.assetId
  const [euro] = useState(() => useMagicWalletStore.getState().getEuroQuoteAsset())

  if (!accounts) return <LoadingList />
  return (
    <View style={styles.accounts}>
      {accounts.map(account => {
        const { accountName, asset, assetBalances: tokens, quoteValues } = account
        const head = {
          title: accountName,
          imageUrl: asset.logoUrl,
          ...valuesOf(account, quoteValues, euro),
        }
        const [only, ...others] = tokens.filter(({ balance }) => balance !== '0')
        return (
          <ComponentContainer key={accountName} handleBorderAndSpacing>
            {only && others.length === 0 ? (
              <CellItem
                {...head}
                handleBorderAndSpacing
                index={0}
                length={1}
                isSelected={only.assetId === selectedId}
                onItemPress={() => onBalancePress(only)}
              />
            ) : (
              <>
                <CellItem
                  {...head}
                  index={0}
                  length={tokens.length + 1}
                  hideArrow
                  rightChild={<View style={styles.noArrow} />}
                  handleBorderAndSpacing
                />
                <View style={styles.tokens}>
                  {tokens.map((token, index) => (
                    <Fragment key={token.assetId}>
                      {index > 0 && <CellSeparator />}
                      <CellItem
                        {...valuesOf(account, token.quote_values, euro)}
                        handleBorderAndSpacing
                        index={index + 1}
                        length={tokens.length + 1}
                        title={token.symbol}
                        imageUrl={token.logo_url}
                        isSelected={token.assetId === selectedId}
                        onItemPress={() => onBalancePress(token)}
                      />
                    </Fragment>
                  ))}
                </View>
              </>
            )}
          </ComponentContainer>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  accounts: { gap: space('spacing_16') },
  tokens: { paddingLeft: calcDesignSize(16) },
  // Aligns the values of an account with those of its tokens.
  noArrow: { width: calcDesignSize(10) + 20 },
})
