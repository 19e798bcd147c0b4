import type { AvailableChain } from '@/services/user/chainApi'
import { isMore } from '@/ui/inputs/amountEntry'
import type { AssetRecord } from './mapAsset'
import type { MagicWalletAccount, MagicWalletBalances, TokenBalance } from './walletModel'

/** A token of the wallet as the pickers show it, with what a transfer needs of it. */
export interface SendAsset extends Partial<TokenBalance> {
  asset?: { id?: string; symbol?: string; logoUrl?: string; assetId?: string; chainId?: number }
  chainName?: string
  chainLogoUrl?: string
}

type Token = TokenBalance & Extract<AssetRecord, { assetId?: string }> & { id?: string; logoUrl?: string }

export const tokensOf = (balances?: Pick<MagicWalletBalances, 'accountBalances'> | null) =>
  balances?.accountBalances?.flatMap(({ assetBalances }) => assetBalances ?? []) ?? []

export function sendAssetOf(token: Token, chains: readonly AvailableChain[]) {
  const chain = chains.find(({ id }) => id === token.chain_id)
  return {
    ...token,
    asset: {
      id: token.id ?? token.assetId,
      symbol: token.symbol ?? '',
      logoUrl: token.logoUrl ?? token.logo_url ?? '',
      assetId: token.assetId ?? token.id,
      chainId: token.chain_id,
    },
    chainName: chain?.chainName,
    chainLogoUrl: chain?.logoUrl,
  }
}

export const sendAssetsOf = (balances: MagicWalletBalances, chains: readonly AvailableChain[]) =>
  tokensOf(balances).map(token => sendAssetOf(token, chains))

/** Among equal balances the first one. */
export const findBiggestAsset = (assets: readonly SendAsset[]): SendAsset | null =>
  assets.reduce<SendAsset | null>(
    (biggest, asset) => (!biggest || isMore(asset.balance ?? '', biggest.balance || '0') ? asset : biggest),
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
