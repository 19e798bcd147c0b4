import { StepsPage } from '../common/StepsPage'
import { useMagicWalletCashbackWithdraw } from './useMagicWalletCashbackWithdraw'

/** The details of a cashback payout to the wallet. */
export function MagicWalletCashbackWithdraw() {
  const details = useMagicWalletCashbackWithdraw()
  return (
    <StepsPage
      {...details}
      transactionSteps={[]}
      showHashLink
      cards={[{ title: 'Withdrawal details', rows: details.depositDetailsList }]}
    />
  )
}
