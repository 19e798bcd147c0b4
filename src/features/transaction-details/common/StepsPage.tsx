import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { StepIndex } from '@/features/transactions/transactionSteps'
import { InfromationModal, type InfromationModalContent } from '@/ui/modals/InfromationModal'
import { ComponentContainerList, type ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { CancelOrder } from './CancelOrder'
import { detailDate } from './detailTexts'
import { DetailsPage, Headline } from './DetailsPage'
import { TotalLine, type TotalLineProps } from '@/ui/rows/TotalLine'
import { TransactionSteps, type TransactionStepsListItem } from './TransactionSteps'
import type { usePolledTransaction } from './usePolledTransaction'

export interface DetailsCard {
  title?: string
  head?: ReactNode
  rows: readonly ContainerListRow[]
  total?: TotalLineProps
}

interface StepsPageProps extends Pick<
  ReturnType<typeof usePolledTransaction>,
  'transactionInfo' | 'scrollViewRef' | 'currentStep'
> {
  headerTitle: string
  amount: string
  /** Without it, the page has no card with steps. */
  transactionSteps?: readonly TransactionStepsListItem[]
  stepIndex?: StepIndex
  /** Shows a link to the block explorer instead of the steps. */
  showHashLink?: boolean
  /** The "Learn more" link shows only if this is set. */
  onLearnMorePress?: () => void
  cards: readonly DetailsCard[]
  /**
   * Set it for an order that the customer can cancel. The button shows only while the order waits for their transfer.
   */
  handleCancelOrder?: () => void
  isCancelingOrder?: boolean
  showInfromationModal?: InfromationModalContent
  setShowInfromationModal?: (content?: InfromationModalContent) => void
}

/** The details page of a transaction with steps: its amount, its progress, and cards with rows. */
export function StepsPage({ transactionInfo, transactionSteps, cards, ...page }: StepsPageProps) {
  const { transactionStepsStatus, createdAt } = transactionInfo
  return (
    <>
      <DetailsPage headerTitle={page.headerTitle} scrollViewRef={page.scrollViewRef}>
        <Headline amount={page.amount} date={detailDate(createdAt)} />
        {transactionSteps && (
          <TransactionSteps
            TransactionStepsList={transactionSteps}
            selectedStep={page.stepIndex?.[page.currentStep]}
            status={transactionStepsStatus}
            transaction={transactionInfo}
            showHashLink={page.showHashLink}
            hideLearnMore={!page.onLearnMorePress}
            learnMorePress={page.onLearnMorePress}
          />
        )}
        {cards.map(({ title, head, rows, total }, index) => (
          <View key={index}>
            <ComponentContainerList
              labelName={title}
              {...titleOnly}
              headerChild={head}
              list={rows}
              footerChild={total && <TotalLine {...total} />}
            />
          </View>
        ))}
        {page.handleCancelOrder && transactionStepsStatus === 'WAITING' && (
          <CancelOrder onPress={page.handleCancelOrder} isLoading={page.isCancelingOrder} />
        )}
      </DetailsPage>
      {page.showInfromationModal && (
        <InfromationModal
          modalContent={page.showInfromationModal}
          handleDismissModal={() => page.setShowInfromationModal?.()}
          customStyle={{ top: '25%' }}
        />
      )}
    </>
  )
}
