import type { EnrichedWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import type { TokenOnChain } from '@/features/customer/wallet/walletStore'
import type { AvailableChain } from '@/services/user/chainApi'
import { trimWalletAddress } from '@/ui/format/numbers'

/** A token that a linked wallet holds. */
export interface HeldToken extends TokenOnChain {
  /** In euros. */
  value_in_quote_asset: number
  quote_asset_symbol?: string
}

export interface WalletSection {
  /** The shortened address. */
  title: string
  data: HeldToken[]
  walletAccount: EnrichedWallet
  totalValue: number
}

/**
 * A supported token that can't be picked in a linked wallet. It comes from the catalogue, or from the list of the app's
 * own wallet.
 */
export type SupportedAsset = Partial<AvailableAsset> & { id: string }

export interface TokensData {
  supportedWithBalanceList: WalletSection[]
  unsupportedWithBalanceList: WalletSection[]
  supportedWithNoBalanceList: SupportedAsset[]
}

interface GroupingInput {
  wallets: readonly EnrichedWallet[]
  /** The currency of the values. */
  quoteAssetId?: string
  chains: readonly AvailableChain[]
  /** Whether a token can top up the account. */
  canTopUp: (token: TokenBalance) => boolean
  supported: readonly SupportedAsset[]
}

/**
 * The value of a balance. The response for a wallet lists it by currency, or gives it only in the requested currency.
 */
export function convertAssetToFiatValue(
  token: Partial<Pick<TokenBalance, 'quote_values'>> & { value_in_quote_asset?: string | number },
  quoteAssetId = '',
) {
  return Number(token.quote_values?.[quoteAssetId] || token.value_in_quote_asset)
}

/**
 * All tokens of the linked wallets, grouped by wallet and by whether they can top up the account. The most valuable
 * come first.
 */
export function listTokens({
  wallets,
  quoteAssetId,
  chains,
  canTopUp,
  supported,
}: GroupingInput): TokensData {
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

  const held = new Set(
    wallets.flatMap(({ balances = [] }) => balances.filter(canTopUp).map(({ assetId }) => assetId)),
  )
  return {
    supportedWithBalanceList: sectionsOf(canTopUp),
    unsupportedWithBalanceList: sectionsOf(token => !canTopUp(token)),
    supportedWithNoBalanceList: supported.filter(
      ({ id }, index) => !held.has(id) && supported.findIndex(asset => asset.id === id) === index,
    ),
  }
}

interface Named {
  symbol?: string
  name?: string
  /** The catalogue has the name in this field. */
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
