import { useState } from 'react'
import { reset } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { backButton } from '@/ui/layout/backButton'
import type { PageLayoutProps } from '@/ui/layout/pageLayoutProps'
import type { InfromationModalContent } from '@/ui/modals/InfromationModal'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { useRatingAfterTopUp } from '../useRatingAfterTopUp'
import { transferOfOrder } from './transferOfOrder'
import { useDirectTransfer } from './useDirectTransfer'

const headerTitle = 'Transfer to your wallet'

/**
 * Without an order, the money goes directly to the wallet. As a page, this screen ends a top-up. As a modal, it only
 * shows the details.
 */
export function useMagicWalletTopUpManualTransfer() {
  const { isBridge, isNotModalScreen, transactionInfoDetails } =
    useRouteParams<'MAGIC_WALLET_TOPUP_MANUAL_TRANSFER'>()
  const order = isBridge === true ? transactionInfoDetails : undefined
  const [showInfromationModal, setShowInfromationModal] = useState<InfromationModalContent>()
  const toWallet = useDirectTransfer()
  const askForRating = useRatingAfterTopUp()

  const page: PageLayoutProps = {
    headerTitle,
    leftButtonProps: backButton,
    rightButtonProps: {
      text: 'I will transfer',
      rightIcon: buttonIcon('arrow-right'),
      onPress() {
        reset({ name: ROUTES.Main })
        askForRating()
      },
      testID: 'cex-transfer-confirm-button',
    },
  }
  const isPage = !!order === (isNotModalScreen === true)

  return {
    pageProps: isPage ? page : { modalProps: { headerTitle } },
    details: order ? transferOfOrder(order, setShowInfromationModal) : toWallet,
    showInfromationModal,
    setShowInfromationModal,
  }
}
