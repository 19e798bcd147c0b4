import { createMagicBridgeTransactionClientStatusIndexEnum } from '@/features/transactions/transactionSteps'
import { StepsPage } from '../common/StepsPage'
import { cryptoDeposit, TransferHead } from '../common/TransferHead'
import { useMagicBridgingDetails } from './useMagicBridgingDetails'

/** The details of a top-up with crypto from another chain. */
export function MagicBridgingDetails() {
  const details = useMagicBridgingDetails()
  const { transactionSteps: steps } = details.transactionInfo
  return (
    <StepsPage
      {...details}
      stepIndex={createMagicBridgeTransactionClientStatusIndexEnum(steps?.[0]?.step, steps?.[3]?.step)}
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
