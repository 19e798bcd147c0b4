import type { ReactNode } from 'react'
import { AddModalContent } from './AddModalContent'

/** Names of the explanations below. */
export enum INFROMATION_MODAL_TYPE {
  actualAmount = 'actualAmount',
  zorviMarketExchangeRate = 'zorviMarketExchangeRate',
  competitorExchangeRate = 'competitorExchangeRate',
  processingFee = 'processingFee',
  competitorProcessingFee = 'competitorProcessingFee',
  networkFee = 'networkFee',
  magiceWalletTopUpOnRampAddInfo = 'magiceWalletTopUpOnRampAddInfo',
}

export interface InfromationModalContent {
  title?: string
  content?: string
  /** Shown below the text. */
  customContent?: ReactNode
}

/** Explanations that several screens show in an `InfromationModal`, by their names. */
export const explanations: Record<INFROMATION_MODAL_TYPE, InfromationModalContent> = {
  [INFROMATION_MODAL_TYPE.actualAmount]: {
    title: 'Actual amount may differ',
    content:
      'The amount of crypto you get may differ depending on when you actually place your order and we receive the funds',
  },
  [INFROMATION_MODAL_TYPE.zorviMarketExchangeRate]: {
    title: 'Market exchange rate',
    content:
      'We calculate the market exchange rate based on the buy and sell rates from our partners. Your actual rate may differ depending on when you actually place your order',
  },
  [INFROMATION_MODAL_TYPE.competitorExchangeRate]: {
    title: 'Competitor’s exchange rate',
    content:
      'We fetch the exchange rate directly from the provider. It may differ depending on when you actually place your order',
  },
  [INFROMATION_MODAL_TYPE.processingFee]: {
    title: 'Processing fee',
    content:
      'We charge a fee based on the payment method and asset you’ve selected. See our full list of fees',
  },
  [INFROMATION_MODAL_TYPE.competitorProcessingFee]: {
    title: 'Processing fee',
    content:
      'Competitors charge fees to process the payment based on market conditions, payment methods, size of order and assets selected',
  },
  [INFROMATION_MODAL_TYPE.networkFee]: {
    title: 'Network fee',
    content:
      'The cost of transferring the funds to your self-custody wallet. Depends on the selected network and its congestion',
  },
  [INFROMATION_MODAL_TYPE.magiceWalletTopUpOnRampAddInfo]: {
    title: 'What EUR are you adding?',
    customContent: <AddModalContent />,
  },
}
