import type { AvailableChain } from '@/services/user/chainApi'
import { isGreaterAmount } from '@/ui/inputs/amountEntry'
import type { MagicWalletAccount, MagicWalletBalances, TokenBalance } from './walletModel'

/** A token of the wallet with its chain, as the pickers show it and an order takes it. */
export interface WalletAssetOption extends TokenBalance {
  asset: { id: string; assetId: string; symbol: string; logoUrl: string; chainId: number }
  chainName?: string
  chainLogoUrl?: string
}

/** The same as a flow keeps it. What was chosen elsewhere may lack some of it. */
export interface SendAsset extends Partial<Omit<WalletAssetOption, 'asset'>> {
  asset?: Partial<WalletAssetOption['asset']>
}

export const tokensOf = (balances?: Pick<MagicWalletBalances, 'accountBalances'> | null) =>
  balances?.accountBalances?.flatMap(({ assetBalances }) => assetBalances ?? []) ?? []

export function assetOptionOf(token: TokenBalance, chains: readonly AvailableChain[]): WalletAssetOption {
  const { assetId, symbol, chain_id: chainId } = token
  const logoUrl = token.logo_url || token.logoUrl || ''
  const chain = chains.find(({ id }) => id === chainId)
  return {
    ...token,
    asset: { id: assetId, assetId, symbol: symbol ?? '', logoUrl, chainId },
    chainName: chain?.chainName,
    chainLogoUrl: chain?.logoUrl,
  }
}

export const assetOptionsOf = (balances: MagicWalletBalances, chains: readonly AvailableChain[]) =>
  tokensOf(balances).map(token => assetOptionOf(token, chains))

/** Among equal balances the first one. */
export const findBiggestAsset = <Token extends { balance?: string }>(tokens: readonly Token[]) =>
  tokens.reduce<Token | null>(
    (biggest, token) =>
      !biggest || isGreaterAmount(token.balance ?? '', biggest.balance || '0') ? token : biggest,
    null,
  )

/** What the wallet holds of a token by the latest answer: nothing once the token is no longer there. */
export const balanceOf = (balances: MagicWalletBalances, assetId?: string) =>
  tokensOf(balances).find(token => token.assetId === assetId)?.balance || '0'

/** "EUR" or "USD", whichever account holds the token. */
export const findAccountNameByAssetId = (balances: MagicWalletBalances, assetId?: string) =>
  balances?.accountBalances?.find(({ assetBalances }: MagicWalletAccount) =>
    assetBalances?.some(token => token.assetId === assetId),
  )?.accountName ?? null

/** The wallet lives on this chain, so it is named where nothing else is known. */
const HOME_CHAIN = 'Arbitrum'

export const chainNameOf = (asset: SendAsset | null | undefined, chains: readonly AvailableChain[]) =>
  asset?.chainName || chains.find(({ id }) => id === asset?.chain_id)?.chainName || HOME_CHAIN
