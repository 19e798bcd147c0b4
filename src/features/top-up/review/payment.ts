import type { RampQuote } from '@/features/customer/banking/rampApi'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { MagicWallet } from '@/features/customer/wallet/walletModel'
import type { Transfer } from '@/features/external-wallets/paying/contract'
import type { BridgeOrder } from './bridgeApi'
import type { ReviewedTopUp } from './reviewedTopUp'

type OwnWallet = Pick<MagicWallet, 'walletId' | 'address'> | null

/** Returns undefined if there is no price, or no wallet to receive the money. */
export const bridgeOrderOf = (
  { token, target }: ReviewedTopUp,
  quote: RampQuote | undefined,
  sourceWalletId: string,
  ownWallet: OwnWallet,
): BridgeOrder | undefined =>
  ownWallet?.walletId && ownWallet.address && Number(quote?.baseCurrencyAmount) > 0
    ? {
        sourceAssetId: token.assetId,
        destinationAssetId: target.assetId,
        sourceAssetAmount: Number(quote?.baseCurrencyAmount),
        sourceWalletId,
        destinationWalletId: ownWallet.walletId,
      }
    : undefined

/**
 * What the linked wallet sends. For an order, this is the order's own amount, even if the price has changed since.
 * Otherwise it is the token itself.
 */
export function transferOf(
  { token, amount, isBridgingRequired }: ReviewedTopUp,
  order: TransactionGroup | undefined,
  ownWallet: OwnWallet,
): Transfer {
  const chain = { isNative: token.is_native_crypto, chainId: token.chain_id }
  if (isBridgingRequired) {
    const { symbol, address, decimals } = order?.mainAmountAsset ?? {}
    return {
      payee: order?.depositDetails?.walletAddress,
      amount: order?.mainAmount,
      token: { symbol, address, decimals, ...chain },
    }
  }
  const { symbol, token_address: address, decimals } = token
  return {
    payee: ownWallet?.walletId ? ownWallet.address : undefined,
    amount,
    token: { symbol, address, decimals, ...chain },
  }
}
