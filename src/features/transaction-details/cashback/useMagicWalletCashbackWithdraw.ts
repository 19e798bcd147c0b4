import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getTransactionMetaData } from '@/features/transactions/rows/transactionRow'
import { MISSING } from '../common/detailTexts'
import { logoRow } from '../common/rows'
import { usePolledTransaction } from '../common/usePolledTransaction'

export function cashbackContent(group: TransactionGroup) {
  const { secondaryAmountAsset: received, digitalAssetEquivalent } = group
  return {
    headerTitle: `Cashback → ${digitalAssetEquivalent?.symbol ?? ''}`,
    amount: getTransactionMetaData(group, group.flow).topValue ?? MISSING,
    depositDetailsList: [
      logoRow('Token', received?.symbol, received?.logoUrl),
      logoRow('Network', received?.chainName, received?.chainLogoUrl),
    ],
  }
}

export function useMagicWalletCashbackWithdraw() {
  const polled = usePolledTransaction({ keepsParams: true })
  return { ...polled, ...cashbackContent(polled.transactionInfo) }
}
