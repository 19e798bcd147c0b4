import { SwapDetails } from './SwapDetails'
import { createTradingTransactionClientStatusIndexEnum } from './swapStepIndexes'
import { useMagicTradingDetails } from './useMagicTradingDetails'

/** A listed asset bought or sold. */
export function MagicTradingDetails() {
  const details = useMagicTradingDetails()
  const steps = details.transactionInfo.transactionSteps ?? []
  return <SwapDetails details={details} stepIndex={createTradingTransactionClientStatusIndexEnum(steps)} />
}
