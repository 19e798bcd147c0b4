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
  /** Without them there is no step card. */
  transactionSteps?: readonly TransactionStepsListItem[]
  stepIndex?: StepIndex
  /** The link to the explorer in place of the steps. */
  showHashLink?: boolean
  /** "Learn more" shows only with it. */
  onLearnMorePress?: () => void
  cards: readonly DetailsCard[]
  /** For an order that can be cancelled while it waits. */
  handleCancelOrder?: () => void
  isCancelingOrder?: boolean
  showInfromationModal?: InfromationModalContent
  setShowInfromationModal?: (content?: InfromationModalContent) => void
}

/** The details of whatever goes step by step: its amount, how far it is, and cards of rows. */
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
