import { StepsPage } from '../common/StepsPage'
import { TRANSACTION_CLIENT_STATUS_INDEX, useMagicEarnDepositDetails } from './useMagicEarnDepositDetails'

/** The details of a deposit into a vault. */
export function MagicEarnDepositDetails() {
  const details = useMagicEarnDepositDetails()
  return (
    <StepsPage
      {...details}
      stepIndex={TRANSACTION_CLIENT_STATUS_INDEX}
      showHashLink={details.transactionInfo.status === 'COMPLETED'}
      cards={[
        { title: 'Deposit details', rows: details.depositDetailsList },
        { rows: details.depositedInfoList, total: details.total },
      ]}
    />
  )
}
