import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFiatFraction, formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import type { ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { VaultFlow, type EstimatedAsset, type YieldEstimate } from '../estimateApi'

export interface VaultOperation {
  isWithdrawFlow: boolean
  /** What leaves the wallet or the vault. */
  paid: { amount?: string; asset?: EstimatedAsset }
  /** What arrives on the other side. */
  received: { amount?: string; asset?: EstimatedAsset }
  fees?: string
  usdValueOut?: string
}

/** Gives deposits and withdrawals the same fields. */
export function operationOf(estimate: YieldEstimate, flow?: string): VaultOperation {
  const { fees, usdValueOut } = estimate
  return flow === VaultFlow.WITHDRAW
    ? {
        isWithdrawFlow: true,
        paid: { amount: estimate.amountToWithdraw, asset: estimate.assetToWithdraw },
        received: { amount: estimate.withdrawnAmount, asset: estimate.withdrawnAsset },
        fees,
        usdValueOut,
      }
    : {
        isWithdrawFlow: false,
        paid: { amount: estimate.amountToDeposit, asset: estimate.assetToDeposit },
        received: { amount: estimate.depositedAmount, asset: estimate.depositedAsset },
        fees,
        usdValueOut,
      }
}

const amountText = (amount: string, asset?: EstimatedAsset) => `${amount} ${asset?.symbol ?? ''}`.trim()

/**
 * For a coin, the fees are shown in the currency of its account: with the currency sign, or with the symbol if there is
 * no sign.
 */
function feesOf({ fees = '', paid }: VaultOperation, isStable: boolean, account?: MagicWalletAccount) {
  if (isStable) return amountText(fees, paid.asset)
  const { symbol } = account?.asset ?? {}
  const sign = getFiatSymbol(symbol)
  return sign ? sign + fees : `${fees} ${symbol ?? ''}`.trim()
}

export const worthOf = ({ usdValueOut }: VaultOperation) => `~$${formatFractionBasedOnDecimals(usdValueOut)}`

export function summaryRows(
  operation: VaultOperation,
  isStable: boolean,
  account?: MagicWalletAccount,
): ContainerListRow[] {
  const { isWithdrawFlow, paid, received } = operation
  // For a deposit of a coin, this row shows what is credited.
  const shown = isStable || isWithdrawFlow ? paid : received
  const format = isStable ? formatFiatFraction : formatFractionBasedOnDecimals
  return [
    {
      label: isWithdrawFlow ? 'Withdraw' : 'Deposit',
      value: amountText(format(shown.amount), shown.asset),
      ...(!isStable && { subValue: worthOf(operation) }),
    },
    { label: 'Fees', value: feesOf(operation, isStable, account) },
  ]
}

/** "+24.68 EURA" for a deposit, "-24.68 EURA" for a withdrawal. */
export const totalOf = ({ isWithdrawFlow, received }: VaultOperation) =>
  (isWithdrawFlow ? '-' : '+') + amountText(formatFractionBasedOnDecimals(received.amount), received.asset)
