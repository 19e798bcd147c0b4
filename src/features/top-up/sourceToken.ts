import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import {
  useMagicWalletStore,
  type TokenOnChain,
  type TopUpTarget,
} from '@/features/customer/wallet/walletStore'
import type { AvailableChain } from '@/services/user/chainApi'
import { getPriorityAssetBasedOnAvailability } from './amount/priorityAsset'

const accountOf = (assetId = '') => useMagicWalletStore.getState().getMagicWalletAccountBasedOnAsset(assetId)

type Assets = readonly { id: string }[]

const holds = (assets: Assets, assetId?: string) => assets.some(({ id }) => id === assetId)

/** Whether the wallet supports a token without a conversion, and credits it to the same account as the target. */
const arrivesAsItIs = (assetId: string, target: TopUpTarget | undefined, supported: Assets) =>
  holds(supported, assetId) && accountOf(assetId)?.accountName === accountOf(target?.assetId)?.accountName

interface Ways {
  /** The token that should arrive. */
  target?: TopUpTarget
  /** The tokens that the wallet supports without a conversion. */
  supported: Assets
  /** The tokens that can be converted, and those that they can be converted to. */
  bridgeIn: Assets
  bridgeOut: Assets
}

/** Creates a function that tells whether a token can top up the account of the target. */
export function createTopUpFilter({ target, supported, bridgeIn, bridgeOut }: Ways) {
  const isDeliverable = holds(bridgeOut, target?.assetId)
  return ({ assetId }: { assetId: string }) =>
    arrivesAsItIs(assetId, target, supported) || (isDeliverable && holds(bridgeIn, assetId))
}

/**
 * Selects the token to send, and with it the token that arrives. That is the same token if the wallet supports it, or
 * else the preferred token of the same account. Returns whether the token has to be converted.
 */
export function chooseSourceToken(
  token: TokenOnChain,
  deliverable: readonly AvailableAsset[],
  chains: readonly AvailableChain[],
) {
  const { topUpState, setTopUpState, magicWalletSupportedAssets } = useMagicWalletStore.getState()
  const target = topUpState.props?.supportedCryptoCurrencyAssetBasedOnFiat
  const isBridge = !arrivesAsItIs(token.assetId, target, magicWalletSupportedAssets)
  const newTarget = isBridge
    ? token.assetId !== target?.assetId &&
      getPriorityAssetBasedOnAvailability(accountOf(target?.assetId), deliverable, chains)
    : token

  setTopUpState('sourceToken', token)
  if (newTarget) setTopUpState('props', { supportedCryptoCurrencyAssetBasedOnFiat: newTarget })
  return isBridge
}
