import type { AvailableAsset } from '@/features/customer/wallet/walletModel'

/** What decides which assets a wallet can hold. */
export interface HoldingWallet {
  chainId?: string | number
  chainType?: string
}

const isEvm = (wallet?: HoldingWallet | null) => wallet?.chainType === 'EVM'
const isOnChainOf = (wallet: HoldingWallet, { chainId }: AvailableAsset) => Number(wallet.chainId) === chainId

/** A wallet holds what lies on its own chain; one of the EVM family also what lies on any chain of it. */
export const canHold = (wallet: HoldingWallet | null | undefined, asset: AvailableAsset) =>
  !!wallet && (isOnChainOf(wallet, asset) || (isEvm(wallet) && asset.isEvm))

export const NOT_HELD = "Your wallet doesn't support this asset"

/** The coin that a wallet begins with, if there is one for it. */
export const defaultCoinOf = (wallet: HoldingWallet | null | undefined, coins: readonly AvailableAsset[]) =>
  isEvm(wallet)
    ? coins.find(({ symbol, chainSymbol }) => symbol === 'ETH' && chainSymbol === 'ETH')
    : wallet && coins.find(coin => isOnChainOf(wallet, coin))

/** For a list that opens: the current choice at its top. */
export const selectedFirst = <Asset extends { id?: string }>(
  list: readonly Asset[],
  selected?: Asset | null,
): Asset[] => (selected ? [selected, ...list.filter(({ id }) => id !== selected.id)] : [...list])

/** By name or symbol. An empty text finds everything. */
export function findAssets<Asset extends { symbol?: string; fullName?: string }>(
  list: readonly Asset[],
  text: string,
) {
  const wanted = text.toLowerCase()
  return list.filter(({ symbol = '', fullName = '' }) =>
    [symbol, fullName].some(name => name.toLowerCase().includes(wanted)),
  )
}
