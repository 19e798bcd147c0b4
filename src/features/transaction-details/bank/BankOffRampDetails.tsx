import {
  createSellTransactionClientStatusIndexEnum,
  TRANSACTION_SOURCE_MAPPING,
} from '@/features/transactions/transactionSteps'
import { StepsPage } from '../common/StepsPage'
import { TransferHead } from '../common/TransferHead'
import { useBankOffRamp } from './useBankOffRamp'

/** The details of a sale: crypto from a linked wallet, with a payout to a bank account. */
export function BankOffRampDetails() {
  const details = useBankOffRamp()
  return (
    <StepsPage
      {...details}
      stepIndex={createSellTransactionClientStatusIndexEnum(
        details.transactionInfo.transactionSteps?.[0]?.step,
      )}
      cards={[
        {
          title: 'Payment details',
          head: <TransferHead {...TRANSACTION_SOURCE_MAPPING.BANK_OFF_RAMP} />,
          rows: details.transactionInfoFirstList,
        },
        { rows: details.transactionInfoSecondList, total: { value: details.totalAmount } },
      ]}
    />
  )
}
