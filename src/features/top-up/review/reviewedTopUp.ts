import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import type { TokenOnChain, TopUpState, TopUpTarget } from '@/features/customer/wallet/walletStore'
import { limitDecimals } from '@/ui/format/numbers'

/** A complete top-up from a linked wallet. */
export interface ReviewedTopUp {
  /** The amount that should arrive. Without a conversion, it is also the amount that is sent. */
  amount: string
  account: MagicWalletAccount
  token: TokenOnChain
  /** The token that arrives in the wallet. */
  target: TopUpTarget & { assetId: string }
  /** The sent token is not the target, so it has to be converted. That needs an order. */
  isBridgingRequired: boolean
}

/** Returns undefined if a choice is missing, for example because a link has opened the review. */
export function reviewedTopUp({
  amount,
  destinationToken: account,
  sourceToken: token,
  props,
}: TopUpState): ReviewedTopUp | undefined {
  const { assetId, ...target } = props?.supportedCryptoCurrencyAssetBasedOnFiat ?? {}
  if (!account || !token || !assetId) return undefined
  const isBridgingRequired = token.assetId !== assetId
  return {
    // A token cannot be sent with more decimals than it has.
    amount: isBridgingRequired ? amount : limitDecimals(amount, token.decimals),
    account,
    token,
    target: { ...target, assetId },
    isBridgingRequired,
  }
}
