import { SwapDetails } from './SwapDetails'
import { createTradingTransactionClientStatusIndexEnum } from './swapStepIndexes'
import { useMagicTradingDetails } from './useMagicTradingDetails'

/** The details of a trade, in which a listed asset was bought or sold. */
export function MagicTradingDetails() {
  const details = useMagicTradingDetails()
  const steps = details.transactionInfo.transactionSteps ?? []
  return <SwapDetails details={details} stepIndex={createTradingTransactionClientStatusIndexEnum(steps)} />
}
