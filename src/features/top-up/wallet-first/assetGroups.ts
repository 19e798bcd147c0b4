import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import { convertAssetToFiatValue } from '../pick-token/tokenLists'

/** A token of the wallet, or one of a catalogue that the wallet lacks. */
export type ListedAsset = Partial<
  Pick<TokenBalance, 'assetId' | 'symbol' | 'logo_url' | 'chain_id'> &
    Pick<AvailableAsset, 'id' | 'logoUrl' | 'chainId'>
>

export interface AssetGroups {
  /** Able to pay the whole top-up. */
  list: TokenBalance[]
  insufficientBalanceList: ListedAsset[]
  unSupportedAssetsList: TokenBalance[]
}

interface Known {
  balances: readonly TokenBalance[]
  /** To be covered, in the currency of the account. */
  amount: string
  quoteAssetId?: string
  /** Whether a token can top up the account. */
  isAble: (token: TokenBalance) => boolean
  /** What can be converted, and what the own wallet takes as it is. */
  bridgeIn: readonly AvailableAsset[]
  supported: readonly AvailableAsset[]
}

export const assetIdOf = ({ id, assetId }: ListedAsset) => id ?? assetId

/** Whether the tokens of one wallet can pay a top-up. What it lacks is named as well. */
export function groupAssets(known: Known): AssetGroups {
  const { balances, amount, quoteAssetId, isAble, bridgeIn, supported } = known
  const valueOf = (token: TokenBalance) => convertAssetToFiatValue(token, quoteAssetId)

  const able = balances.filter(isAble)
  const list = able.filter(token => valueOf(token) >= Number(amount))
  const short = able.filter(token => valueOf(token) < Number(amount))
  const unSupportedAssetsList = balances.filter(token => !isAble(token))

  const others = short.length > 0 ? bridgeIn : [...bridgeIn, ...supported]
  const listed = new Set([...list, ...unSupportedAssetsList].map(assetIdOf))
  const insufficientBalanceList = [...short, ...others].filter(asset => {
    const isNew = !listed.has(assetIdOf(asset))
    listed.add(assetIdOf(asset))
    return isNew
  })
  return { list, insufficientBalanceList, unSupportedAssetsList }
}
