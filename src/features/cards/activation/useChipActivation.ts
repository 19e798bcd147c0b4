import { useEffect, useEffectEvent } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useActivatePhysicalCardApi } from '../cardsApi'
import { PAGE_MESSAGES } from '../hosted-pages/pageScripts'
import { useHostedPage } from '../hosted-pages/useHostedPage'

/** Makes a delivered card usable in shops of the web and in the phone's wallet. */
export function useChipActivation() {
  const { selectedCard, onSuccessChipActivation } = useRouteParams<'CHIP_ACTIVATION'>()
  const { openPage, ...hosted } = useHostedPage({
    successMessage: PAGE_MESSAGES.chipActivated,
    successText: 'Chip activation successful',
    onSuccess: onSuccessChipActivation,
  })
  const { activatePhysicalCard } = useActivatePhysicalCardApi({
    onSuccessHandler: openPage,
    onErrorHandler: showError,
  })
  const askForPage = useEffectEvent(() => activatePhysicalCard({ id: selectedCard!.id! }))
  useEffect(() => askForPage(), [])
  return hosted
}
