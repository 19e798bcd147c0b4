import type { AccountBalances } from '@/features/customer/linked-wallets/externalWalletModel'
import type { LinkedAccount } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { AvailableAsset, MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import type { SelectedMagicWalletAccount } from '@/features/customer/wallet/walletStore'
import { getImageUrl } from '@/ui/primitives/assets'
import { ALL_BALANCES, allBalancesRow, withFourDecimals } from '../accounts/allBalances'

const holdsMoney = ({ balance }: { balance: string }) => Number(balance) > 0

/** The account that the home shows: the one selected last, else the first one with money, else the whole wallet. */
export function chooseAccount(
  balances: MagicWalletBalances,
  euro: AvailableAsset | undefined,
  storedName: string | undefined,
): SelectedMagicWalletAccount {
  const { accountBalances, totalBalances } = balances
  const all = allBalancesRow(balances, euro)
  if (storedName === ALL_BALANCES) return all
  const stored = storedName && accountBalances.find(({ accountName }) => accountName === storedName)
  if (stored) return stored
  const total = totalBalances?.[euro?.id ?? '']
  // A missing total doesn't mean that the wallet is empty.
  const isEmpty = total !== undefined && Number(total) === 0
  return (!isEmpty && accountBalances.find(holdsMoney)) || all
}

/** The row for the total of a linked wallet, in the list of its tokens. */
export const allTokensRow = (
  balances: AccountBalances,
  euro: AvailableAsset | null | undefined,
): LinkedAccount => ({
  name: 'All',
  symbol: '',
  is_native_crypto: true,
  quote_asset_symbol: euro?.symbol,
  value_in_quote_asset: withFourDecimals(balances.totalQuoteValues?.[euro?.id ?? '']),
  logo_url: getImageUrl('Balances-Avatar'),
})
