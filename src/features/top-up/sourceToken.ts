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

/** Whether the wallet takes a token as it is, into the account of another one. */
const arrivesAsItIs = (assetId: string, target: TopUpTarget | undefined, supported: Assets) =>
  holds(supported, assetId) && accountOf(assetId)?.accountName === accountOf(target?.assetId)?.accountName

interface Ways {
  /** What is to arrive. */
  target?: TopUpTarget
  /** What the wallet takes as it is. */
  supported: Assets
  /** What can be converted on its way, and what it can become. */
  bridgeIn: Assets
  bridgeOut: Assets
}

/** Tells of any token whether it can top up the account of the target. */
export function createTopUpFilter({ target, supported, bridgeIn, bridgeOut }: Ways) {
  const isDeliverable = holds(bridgeOut, target?.assetId)
  return ({ assetId }: { assetId: string }) =>
    arrivesAsItIs(assetId, target, supported) || (isDeliverable && holds(bridgeIn, assetId))
}

/**
 * Makes a token what is sent, and what arrives follows: the token itself, or else what it can best be converted to
 * for the same account. Gives whether it has to be converted.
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
