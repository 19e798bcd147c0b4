import { StepsPage } from '../common/StepsPage'
import { instantTransfer, TransferHead } from '../common/TransferHead'
import { TRANSACTION_CLIENT_STATUS_INDEX, useMagicWithdrawDetails } from './useMagicWithdrawDetails'

/** The details of money sent to an address outside the app. */
export function MagicWithdrawDetails() {
  const details = useMagicWithdrawDetails()
  return (
    <StepsPage
      {...details}
      stepIndex={TRANSACTION_CLIENT_STATUS_INDEX}
      cards={[
        {
          title: 'Payment details',
          head: <TransferHead {...instantTransfer} />,
          rows: details.transactionInfoFirstList,
        },
        { rows: details.paymentDetailsList, total: details.total },
      ]}
    />
  )
}
