import { useBottomSheetModal as useSheets } from '@gorhom/bottom-sheet'
import type { ReactNode } from 'react'
import { settings } from '@/platform/settings'
import { logger } from '@/services/log/logger'
import { openLink } from '@/ui/helpers/openLinks'
import { explanations, type InfromationModalContent } from '@/ui/modals/explanations'
import { ParentModal } from '@/ui/modals/ParentModal'
import { TextLink } from '@/ui/primitives/inlineText'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'

/** Sheets that explain fees and amounts. Show them with `showModalWithComponent`. */
export const Explanation = ({ title, children }: { title: string; children: ReactNode }) => (
  <ParentModal title={title}>
    <ComponentContainer>
      <Text size={17}>{children}</Text>
    </ComponentContainer>
  </ParentModal>
)

export const ActualAmountMayDifferModal = () => (
  <Explanation title="Actual amount may differ">
    The amount of crypto you get may differ depending on when you actually place your order and we receive the
    funds. We will execute at the best market price, so no worries.
  </Explanation>
)

const explaining =
  ({ title = '', content }: InfromationModalContent) =>
  () => <Explanation title={title}>{content}</Explanation>

export const NetworkFeeModal = explaining(explanations.networkFee)
export const MarketExchangeRateModal = explaining(explanations.zorviMarketExchangeRate)
export const CompetitorExchangeRateModal = explaining(explanations.competitorExchangeRate)
export const CompetitorProcessingFeeModal = explaining(explanations.competitorProcessingFee)

interface ZorviProcessingFeeModalProps {
  processingFee?: number
  /** Replaces the sentence about the fee and its link. */
  customDescription?: string
}

export function ZorviProcessingFeeModal({
  processingFee = 0,
  customDescription,
}: ZorviProcessingFeeModalProps) {
  const { dismissAll } = useSheets()

  async function openFees() {
    try {
      dismissAll()
      await openLink(settings.BUY_FEES_ARTICLE_URL)
    } catch (error) {
      logger.error('The list of fees did not open', { error })
    }
  }

  return (
    <Explanation title="Processing fee">
      {customDescription ?? (
        <>
          {processingFee > 0 ? 'We charge a fee' : 'We don’t charge any fees'} on the specific payment method
          and asset you’ve selected. See our <TextLink onPress={openFees}>full list of fees</TextLink>
        </>
      )}
    </Explanation>
  )
}
