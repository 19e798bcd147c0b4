import { SwapDetails } from './SwapDetails'
import { createExchangeTransactionClientStatusIndexEnum } from './swapStepIndexes'
import { useMagicExchangeDetails } from './useMagicExchangeDetails'

/** Euros of the wallet for dollars, or back. */
export function MagicExchangeDetails() {
  const details = useMagicExchangeDetails()
  const steps = details.transactionInfo.transactionSteps ?? []
  return <SwapDetails details={details} stepIndex={createExchangeTransactionClientStatusIndexEnum(steps)} />
}
