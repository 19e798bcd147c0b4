import type { RampQuote } from '@/features/customer/banking/rampApi'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { MagicWallet } from '@/features/customer/wallet/walletModel'
import type { Transfer } from '@/features/external-wallets/paying/contract'
import type { BridgeOrder } from './bridgeApi'
import type { ReviewedTopUp } from './reviewedTopUp'

type OwnWallet = Pick<MagicWallet, 'walletId' | 'address'> | null

/** Nothing when there is no price, or no wallet for the money to go to. */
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

/** What the linked wallet sends: the order's own sum, whatever the price is by then, or the token as it is. */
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
