import { useRef } from 'react'
import { keyboard } from '@/platform/keyboard'
import type { ApiError } from '@/services/api/apiError'
import { useDeeplinkStore } from '@/services/links/deeplinkStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showThen } from '@/services/messageSheet/showThen'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import type { QueryName } from '@/services/query/queryNames'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { useCreateWalletApi, useLinkUserCryptoWalletApi } from '../linkedWalletUnits'
import { ALREADY_CONNECTED } from '../linkedWalletsApi'
import { endSession } from '../wallet-connect-modal/endSession'
import { useAfterLinking } from './useAfterLinking'

const OWN_LISTS: QueryName[] = ['userExternalCryptoWallets', 'allAccountsBalances']

/** Sends what is to be linked, tells how that has ended, and leads on. */
export function useLinking({ onLinked }: { onLinked: () => void }) {
  const { newRecipientLabel } = useRouteParams<'SELECT_WALLET'>()
  const { goBack } = useScreenMoves()
  const invalidateQueries = useInvalidateQueries()
  const { leadOn, leadToRecipient } = useAfterLinking()
  const isSending = useRef(false)
  /** What was said about the last one. While it shows, the screen is as good as left. */
  const told = useRef<unknown>(undefined)

  function tell(message: Parameters<typeof showThen>[0], next: () => void) {
    isSending.current = false
    useDeeplinkStore.getState().setDeeplinkUrl(null)
    keyboard.dismiss()
    showThen(message, () => {
      endSession()
      // After a failure too: the wallet may be linked, and only the answer was lost.
      invalidateQueries(newRecipientLabel ? 'user-crypto-wallets' : OWN_LISTS)
      next()
    })
    told.current = useBottomSheetModal.getState().isVisibleWithContent
  }

  const tellSuccess = (next: () => void, subMessage = 'Your wallet has been successfully connected') =>
    tell({ type: 'success', message: 'Wallet connected', subMessage }, next)

  function onErrorHandler(error: ApiError) {
    endSession()
    if (error.message === ALREADY_CONNECTED) tellSuccess(goBack, ALREADY_CONNECTED)
    else tell({ type: 'error', message: 'Error', subMessage: error }, goBack)
  }

  const own = useCreateWalletApi({
    onErrorHandler,
    onSuccessHandler() {
      onLinked()
      tellSuccess(leadOn)
    },
  })
  const recipient = useLinkUserCryptoWalletApi({
    onError: onErrorHandler,
    onSuccess: saved => tellSuccess(() => leadToRecipient(saved)),
  })

  return {
    isLinking: own.isLoading || recipient.isLoading,
    /** Whether a wallet that connects now is to be linked, and a failure to connect one to be told. */
    isReady: () => !isSending.current && useBottomSheetModal.getState().isVisibleWithContent !== told.current,
    link(address: string, walletName: string) {
      if (isSending.current) return
      isSending.current = true
      if (!newRecipientLabel) return own.createNewWallet({ walletName, address })
      recipient.mutate({
        address,
        relation: 'CONTACT',
        walletProviderName: walletName,
        label: newRecipientLabel,
      })
    },
  }
}
