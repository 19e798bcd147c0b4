import { StepsPage } from '../common/StepsPage'
import { TRANSACTION_CLIENT_STATUS_INDEX, useMagicEarnWithdrawDetails } from './useMagicEarnWithdrawDetails'

/** The details of a withdrawal from a vault. */
export function MagicEarnWithdrawDetails() {
  const details = useMagicEarnWithdrawDetails()
  return (
    <StepsPage
      {...details}
      stepIndex={TRANSACTION_CLIENT_STATUS_INDEX}
      showHashLink={details.transactionInfo.status === 'COMPLETED'}
      cards={[
        { title: 'Deposit details', rows: details.depositDetailsList },
        { rows: details.withdrawnInfoList, total: details.total },
      ]}
    />
  )
}
