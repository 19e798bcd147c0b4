import type { AvailableAsset } from '@/features/customer/wallet/walletModel'

/** The fields that decide which assets a wallet can hold. */
export interface HoldingWallet {
  chainId?: string | number
  chainType?: string
}

const isEvm = (wallet?: HoldingWallet | null) => wallet?.chainType === 'EVM'
const isOnChainOf = (wallet: HoldingWallet, { chainId }: AvailableAsset) => Number(wallet.chainId) === chainId

/** A wallet can hold the assets of its own chain. An EVM wallet can also hold those of every other EVM chain. */
export const canHold = (wallet: HoldingWallet | null | undefined, asset: AvailableAsset) =>
  !!wallet && (isOnChainOf(wallet, asset) || (isEvm(wallet) && asset.isEvm))

export const NOT_HELD = "Your wallet doesn't support this asset"

/** The coin that is selected at first for a wallet, if there is one. */
export const defaultCoinOf = (wallet: HoldingWallet | null | undefined, coins: readonly AvailableAsset[]) =>
  isEvm(wallet)
    ? coins.find(({ symbol, chainSymbol }) => symbol === 'ETH' && chainSymbol === 'ETH')
    : wallet && coins.find(coin => isOnChainOf(wallet, coin))

/** Moves the selected asset to the top of a list that opens. */
export const selectedFirst = <Asset extends { id?: string }>(
  list: readonly Asset[],
  selected?: Asset | null,
): Asset[] => (selected ? [selected, ...list.filter(({ id }) => id !== selected.id)] : [...list])

/** Finds assets by name or symbol. An empty text finds all of them. */
export function findAssets<Asset extends { symbol?: string; fullName?: string }>(
  list: readonly Asset[],
  text: string,
) {
  const wanted = text.toLowerCase()
  return list.filter(({ symbol = '', fullName = '' }) =>
    [symbol, fullName].some(name => name.toLowerCase().includes(wanted)),
  )
}
