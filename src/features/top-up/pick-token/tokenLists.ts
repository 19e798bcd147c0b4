import type { EnrichedWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import type { TokenOnChain } from '@/features/customer/wallet/walletStore'
import type { AvailableChain } from '@/services/user/chainApi'
import { trimWalletAddress } from '@/ui/format/numbers'

/** A token that lies in a linked wallet. */
export interface HeldToken extends TokenOnChain {
  /** In euros. */
  value_in_quote_asset: number
  quote_asset_symbol?: string
}

export interface WalletSection {
  /** The short address. */
  title: string
  data: HeldToken[]
  walletAccount: EnrichedWallet
  totalValue: number
}

/** A token that no wallet holds: of the catalogue, or of what the app's own wallet takes. */
export type SupportedAsset = Partial<AvailableAsset> & { id: string }

export interface TokensData {
  supportedWithBalanceList: WalletSection[]
  unsupportedWithBalanceList: WalletSection[]
  supportedWithNoBalanceList: SupportedAsset[]
}

interface Known {
  wallets: readonly EnrichedWallet[]
  /** In which the values are told. */
  quoteAssetId?: string
  chains: readonly AvailableChain[]
  /** Whether a token can top up the account. */
  isAble: (token: TokenBalance) => boolean
  supported: readonly SupportedAsset[]
}

/** What a balance is worth. A wallet tells it by currency, or in the one that was asked for. */
export function convertAssetToFiatValue(
  token: Pick<TokenBalance, 'quote_values'> & { value_in_quote_asset?: string | number },
  quoteAssetId = '',
) {
  return Number(token.quote_values?.[quoteAssetId] || token.value_in_quote_asset)
}

/** All tokens of the linked wallets, by wallet and by whether they can top up the account; the dearest first. */
export function listTokens({ wallets, quoteAssetId, chains, isAble, supported }: Known): TokensData {
  const heldBy = ({ balances = [], quote_asset_symbol }: EnrichedWallet) =>
    balances
      .map((token): HeldToken => {
        const chain = chains.find(({ id }) => id === token.chain_id)
        return {
          ...token,
          value_in_quote_asset: convertAssetToFiatValue(token, quoteAssetId) || 0,
          quote_asset_symbol,
          chainName: chain?.chainName,
          chainLogoUrl: chain?.logoUrl,
        }
      })
      .sort((one, other) => other.value_in_quote_asset - one.value_in_quote_asset)

  const sectionsOf = (isWanted: (token: HeldToken) => boolean) =>
    wallets
      .map((wallet): WalletSection => {
        const data = heldBy(wallet).filter(isWanted)
        return {
          title: trimWalletAddress(wallet.address),
          data,
          walletAccount: wallet,
          totalValue: data.reduce((total, token) => total + token.value_in_quote_asset, 0),
        }
      })
      .filter(({ data }) => data.length > 0)
      .sort((one, other) => other.totalValue - one.totalValue)

  // What lies under "Not supported yet" must not be called missing as well.
  const held = new Set(wallets.flatMap(({ balances = [] }) => balances.map(({ assetId }) => assetId)))
  return {
    supportedWithBalanceList: sectionsOf(isAble),
    unsupportedWithBalanceList: sectionsOf(token => !isAble(token)),
    supportedWithNoBalanceList: supported.filter(
      ({ id }, index) => !held.has(id) && supported.findIndex(asset => asset.id === id) === index,
    ),
  }
}

interface Named {
  symbol?: string
  name?: string
  /** What the catalogue calls the name. */
  fullName?: string
}

export const filterTokensList = <Token extends Named>({
  tokensList,
  searchParam,
}: {
  tokensList: readonly Token[]
  searchParam: string
}) =>
  tokensList.filter(({ symbol = '', name = '', fullName = '' }) =>
    [symbol, name, fullName].some(text => text.toLowerCase().includes(searchParam.toLowerCase())),
  )

export const filterTokensSectionList = ({
  tokensSectionList,
  searchParam,
}: {
  tokensSectionList: readonly WalletSection[]
  searchParam: string
}) =>
  tokensSectionList
    .map(section => ({ ...section, data: filterTokensList({ tokensList: section.data, searchParam }) }))
    .filter(({ data }) => data.length > 0)
