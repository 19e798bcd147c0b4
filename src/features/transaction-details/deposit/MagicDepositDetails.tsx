import { StepsPage } from '../common/StepsPage'
import { cryptoDeposit, TransferHead } from '../common/TransferHead'
import { TRANSACTION_CLIENT_STATUS_INDEX, useMagicDepositDetails } from './useMagicDepositDetails'

/** The details of crypto received from an address outside the app. */
export function MagicDepositDetails() {
  const details = useMagicDepositDetails()
  return (
    <StepsPage
      {...details}
      stepIndex={TRANSACTION_CLIENT_STATUS_INDEX}
      cards={[
        {
          title: 'Payment details',
          head: <TransferHead {...cryptoDeposit} />,
          rows: details.transactionInfoFirstList,
        },
        { rows: details.paymentDetailsList, total: details.total },
      ]}
    />
  )
}
