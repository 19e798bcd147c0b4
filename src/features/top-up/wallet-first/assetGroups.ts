import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import { convertAssetToFiatValue } from '../pick-token/tokenLists'

/** A token that the wallet holds, or a supported one that it does not hold. */
export type ListedAsset = Partial<
  Pick<TokenBalance, 'assetId' | 'symbol' | 'logo_url' | 'chain_id'> &
    Pick<AvailableAsset, 'id' | 'logoUrl' | 'chainId'>
>

export interface AssetGroups {
  /** The tokens that can pay the whole top-up. */
  list: TokenBalance[]
  insufficientBalanceList: ListedAsset[]
  unSupportedAssetsList: TokenBalance[]
}

interface GroupingInput {
  balances: readonly TokenBalance[]
  /** The amount of the top-up, in the currency of the account. */
  amount: string
  quoteAssetId?: string
  /** Whether a token can top up the account. */
  canTopUp: (token: TokenBalance) => boolean
  /** The tokens that can be converted, and those that the app's own wallet supports without a conversion. */
  bridgeIn: readonly AvailableAsset[]
  supported: readonly AvailableAsset[]
}

export const assetIdOf = ({ id, assetId }: ListedAsset) => id ?? assetId

/**
 * Groups the tokens of one wallet by whether they can pay for the top-up. Supported tokens that the wallet does not
 * hold are listed too.
 */
export function groupAssets(known: GroupingInput): AssetGroups {
  const { balances, amount, quoteAssetId, canTopUp, bridgeIn, supported } = known
  const valueOf = (token: TokenBalance) => convertAssetToFiatValue(token, quoteAssetId)

  const able = balances.filter(canTopUp)
  const list = able.filter(token => valueOf(token) >= Number(amount))
  const short = able.filter(token => valueOf(token) < Number(amount))
  const unSupportedAssetsList = balances.filter(token => !canTopUp(token))

  const others = short.length > 0 ? bridgeIn : [...bridgeIn, ...supported]
  const listed = new Set([...list, ...unSupportedAssetsList].map(assetIdOf))
  const insufficientBalanceList = [...short, ...others].filter(asset => {
    const isNew = !listed.has(assetIdOf(asset))
    listed.add(assetIdOf(asset))
    return isNew
  })
  return { list, insufficientBalanceList, unSupportedAssetsList }
}
