import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import type { TokenOnChain, TopUpState, TopUpTarget } from '@/features/customer/wallet/walletStore'
import { limitDecimals } from '@/ui/format/numbers'

/** A top-up from a linked wallet, of which nothing is missing. */
export interface ReviewedTopUp {
  /** What is to arrive; without a conversion also what is sent. */
  amount: string
  account: MagicWalletAccount
  token: TokenOnChain
  /** What the token becomes in the wallet. */
  target: TopUpTarget & { assetId: string }
  /** The token is not the target itself: it is converted on its way, for which there is an order. */
  isBridgingRequired: boolean
  /** When the money is there. */
  arrival?: string
}

/** Nothing when the screens before the review have not been there, as when a link opens it. */
export function reviewedTopUp({
  amount,
  destinationToken: account,
  sourceToken: token,
  props,
  paymentMethod,
}: TopUpState): ReviewedTopUp | undefined {
  const { assetId, ...target } = props?.supportedCryptoCurrencyAssetBasedOnFiat ?? {}
  if (!account || !token || !assetId) return undefined
  const isBridgingRequired = token.assetId !== assetId
  return {
    // No token can be sent in finer parts than it has.
    amount: isBridgingRequired ? amount : limitDecimals(amount, token.decimals),
    account,
    token,
    target: { ...target, assetId },
    isBridgingRequired,
    arrival: paymentMethod?.etaDescription,
  }
}
