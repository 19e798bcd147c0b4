import {
  TRANSACTION_CLIENT_STATUS_INDEX,
  TRANSACTION_SOURCE_MAPPING,
} from '@/features/transactions/transactionSteps'
import { StepsPage } from '../common/StepsPage'
import { TransferHead } from '../common/TransferHead'
import { useBankOnRamp } from './useBankOnRamp'

/** The details of a purchase or a top-up by bank transfer. */
export function BankOnRampDetails() {
  const { isTopUpFlow, onLearnMorePress, ...details } = useBankOnRamp()
  return (
    <StepsPage
      {...details}
      amount={details.headerAmountBought}
      stepIndex={TRANSACTION_CLIENT_STATUS_INDEX}
      onLearnMorePress={isTopUpFlow ? undefined : onLearnMorePress}
      cards={[
        {
          title: 'Payment details',
          head: <TransferHead {...TRANSACTION_SOURCE_MAPPING.BANK_ON_RAMP} />,
          rows: details.transactionInfoFirstList,
        },
        { rows: details.transactionInfoSecondList, total: details.receiptDetails },
      ]}
    />
  )
}
