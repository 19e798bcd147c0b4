import type { StepIndex } from '@/features/transactions/transactionSteps'
import { explanations, INFROMATION_MODAL_TYPE } from '@/ui/modals/explanations'
import { StepsPage } from '../common/StepsPage'
import type { useMagicExchangeDetails } from './useMagicExchangeDetails'
import type { useMagicTradingDetails } from './useMagicTradingDetails'

type Details = ReturnType<typeof useMagicExchangeDetails> | ReturnType<typeof useMagicTradingDetails>

/** The details page that exchanges and trades share. */
export const SwapDetails = ({ details, stepIndex }: { details: Details; stepIndex: StepIndex }) => (
  <StepsPage
    {...details}
    stepIndex={stepIndex}
    showHashLink={details.transactionInfo.status === 'COMPLETED'}
    cards={[
      {
        title: 'Exchange details',
        rows: details.depositDetailsList,
        total: {
          label: 'Get',
          value: details.received,
          onInformationPress: () =>
            details.setShowInfromationModal(explanations[INFROMATION_MODAL_TYPE.actualAmount]),
        },
      },
    ]}
  />
)
