import { getBridgeQuote } from '@/features/customer/banking/rampApi'
import { withTextAmounts, type TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { post } from '@/services/api/requests'
import { createPriceUnit } from '@/services/query/createPriceUnit'

export const useGetBridgeQuotesApi = createPriceUnit('bridgeQuote', getBridgeQuote)

/** An order of the type `MAGIC_BRIDGING`, which waits for the customer's deposit. */
export type BridgeDraftTransaction = TransactionGroup

export interface BridgeOrder {
  /** The asset that the customer pays with. */
  sourceAssetId: string
  /** The asset that arrives in the wallet. */
  destinationAssetId: string
  sourceAssetAmount: number
  /** The linked wallet that pays. */
  sourceWalletId: string
  /** The `walletId` of the app's own wallet. */
  destinationWalletId: string
}

export const postCreateBridgeDraftTransaction = (order: BridgeOrder) =>
  post<BridgeDraftTransaction>('bridging/bridge', order).then(withTextAmounts)
