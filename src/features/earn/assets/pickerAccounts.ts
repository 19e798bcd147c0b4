import { mapAsset } from '@/features/customer/wallet/mapAsset'
import type { MagicWalletAccount, TokenBalance } from '@/features/customer/wallet/walletModel'
import { assetOptionOf, type SelectedTokenBalance } from '@/features/customer/wallet/walletTokens'
import type { AvailableChain } from '@/services/user/chainApi'

type Accepted = readonly Pick<TokenBalance, 'assetId'>[]

const has = (text: string, { symbol, name }: Partial<TokenBalance>) =>
  [symbol, name].some(given => given?.toLowerCase().includes(text))

const wanted = (search: string) => search.trim().toLowerCase()

/** The accounts with a token that matches the search, whether or not the pool accepts it. */
export const foundAccounts = (accounts: readonly MagicWalletAccount[], search: string) =>
  search === ''
    ? accounts
    : accounts.filter(({ assetBalances }) => assetBalances.some(token => has(wanted(search), token)))

/** The tokens of an account that the pool accepts, without those that have no balance. */
export const tokensToChoose = (
  { assetBalances }: MagicWalletAccount,
  accepted: Accepted,
  chains: readonly AvailableChain[],
) =>
  assetBalances
    .filter(({ assetId, balance }) => balance !== '0' && accepted.some(known => known.assetId === assetId))
    .map(token => assetOptionOf(token, chains))

export const matching = (tokens: readonly SelectedTokenBalance[], search: string) =>
  tokens.filter(token => has(wanted(search), token))

/** The asset that stands for an account without a choice of tokens: its only accepted token, or else the first one. */
export function choiceOf({ assetBalances }: MagicWalletAccount, [token]: readonly SelectedTokenBalance[]) {
  const [first] = assetBalances
  return token ?? (first && (mapAsset(first) as SelectedTokenBalance))
}
