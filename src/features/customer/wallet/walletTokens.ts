import type { AvailableChain } from '@/services/user/chainApi'
import { isGreaterAmount } from '@/ui/inputs/amountEntry'
import type { MagicWalletAccount, MagicWalletBalances, TokenBalance } from './walletModel'

/** A token of the wallet and its chain, as the pickers show them and orders use them. */
export interface WalletAssetOption extends TokenBalance {
  asset: { id: string; assetId: string; symbol: string; logoUrl: string; chainId: number }
  chainName?: string
  chainLogoUrl?: string
}

/** The token that is selected in a flow. Fields can be missing, because not every token comes from `assetOptionOf`. */
export interface SelectedTokenBalance extends Partial<Omit<WalletAssetOption, 'asset'>> {
  asset?: Partial<WalletAssetOption['asset']>
}

export const tokensOf = (balances?: Pick<MagicWalletBalances, 'accountBalances'> | null) =>
  balances?.accountBalances.flatMap(({ assetBalances }) => assetBalances) ?? []

export function assetOptionOf(token: TokenBalance, chains: readonly AvailableChain[]): WalletAssetOption {
  const { assetId, symbol, chain_id: chainId } = token
  const logoUrl = token.logo_url || token.logoUrl || ''
  const chain = chains.find(({ id }) => id === chainId)
  return {
    ...token,
    asset: { id: assetId, assetId, symbol, logoUrl, chainId },
    chainName: chain?.chainName,
    chainLogoUrl: chain?.logoUrl,
  }
}

export const assetOptionsOf = (balances: MagicWalletBalances, chains: readonly AvailableChain[]) =>
  tokensOf(balances).map(token => assetOptionOf(token, chains))

/** The token with the highest balance; the first one of several equal balances. */
export const findBiggestAsset = <Token extends { balance?: string }>(tokens: readonly Token[]) =>
  tokens.reduce<Token | null>(
    (biggest, token) =>
      !biggest || isGreaterAmount(token.balance ?? '', biggest.balance || '0') ? token : biggest,
    null,
  )

/** The balance of a token in these balances. `otherwise` is the result if they don't contain the token. */
export const balanceOf = (balances: MagicWalletBalances, assetId?: string, otherwise?: string) =>
  tokensOf(balances).find(token => token.assetId === assetId)?.balance || otherwise || '0'

/**
 * Searches the given balances for the account that holds the token with this id, and returns the account's name, "EUR"
 * or "USD". Two others are alike, but read the store and return the account: `getMagicWalletAccountBasedOnAsset`
 * searches all accounts by id, `getDigitalAssetEquivalentAccount` those that the home shows by symbol.
 */
export const findAccountNameByAssetId = (balances: MagicWalletBalances, assetId?: string) =>
  balances.accountBalances.find(({ assetBalances }: MagicWalletAccount) =>
    assetBalances.some(token => token.assetId === assetId),
  )?.accountName ?? null

/** The chain of the app's own wallet. Its name is the default where a token's chain isn't known. */
const HOME_CHAIN = 'Arbitrum'

export const chainNameOf = (
  asset: SelectedTokenBalance | null | undefined,
  chains: readonly AvailableChain[],
) => asset?.chainName || chains.find(({ id }) => id === asset?.chain_id)?.chainName || HOME_CHAIN
