import { InfromationModal } from '@/ui/modals/InfromationModal'
import { CardPaymentPage } from './CardPaymentPage'
import { CashbackSummary } from './CashbackSummary'
import { RevertedCollapseCard } from './RevertedCollapseCard'
import { useMagicCardPaymentDetails } from './useMagicCardPaymentDetails'

/** The details of a card purchase or a refund. */
export function MagicCardPaymentDetails() {
  const { revertedCollapseCardProps, showInfromationModal, setShowInfromationModal, ...details } =
    useMagicCardPaymentDetails()
  return (
    <>
      <CardPaymentPage {...details}>
        {revertedCollapseCardProps && <RevertedCollapseCard {...revertedCollapseCardProps} />}
        <CashbackSummary
          transactionInfo={details.transactionInfo}
          setShowInfromationModal={setShowInfromationModal}
        />
      </CardPaymentPage>
      {showInfromationModal && (
        <InfromationModal
          modalContent={showInfromationModal}
          handleDismissModal={() => setShowInfromationModal(undefined)}
        />
      )}
    </>
  )
}
