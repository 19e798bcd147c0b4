import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useActivatePhysicalCardApi } from '../cardsApi'
import { createHostedPage } from '../hosted-pages/createHostedPage'
import { PAGE_MESSAGES } from '../hosted-pages/pageScripts'

const useActivationPage = createHostedPage('activatePhysicalCard', useActivatePhysicalCardApi, {
  successMessage: PAGE_MESSAGES.chipActivated,
  successText: 'Chip activation successful',
})

/** Activates a delivered card for online shops and for the phone's wallet. */
export function useChipActivation() {
  const { selectedCard, onSuccessChipActivation } = useRouteParams<'CHIP_ACTIVATION'>()
  return useActivationPage({ cardId: selectedCard!.id!, onSuccess: onSuccessChipActivation })
}
