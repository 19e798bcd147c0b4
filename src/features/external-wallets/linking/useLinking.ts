import { useRef } from 'react'
import { keyboard } from '@/platform/keyboard'
import type { ApiError } from '@/services/api/apiError'
import { useDeeplinkStore } from '@/services/links/deeplinkStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showThen } from '@/services/messageSheet/showThen'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useWhenInFront } from '@/services/navigation/useWhenInFront'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { useCreateWalletApi, useLinkUserCryptoWalletApi, useRefreshWallets } from '../linkedWalletUnits'
import { ALREADY_CONNECTED } from '../linkedWalletsApi'
import { endSession } from '../wallet-connect-modal/endSession'
import { useAfterLinking } from './useAfterLinking'

/** Sends what is to be linked, tells how that has ended, and leads on. */
export function useLinking({ onLinked }: { onLinked: () => void }) {
  const { newRecipientLabel } = useRouteParams<'SELECT_WALLET'>()
  const { goBack } = useScreenNavigation()
  const whenInFront = useWhenInFront()
  const invalidateQueries = useInvalidateQueries()
  const refreshWallets = useRefreshWallets()
  const { leadOn, leadToRecipient } = useAfterLinking()
  const isSending = useRef(false)
  /** The topic of the wallet that is linked. Any other session may be one that pays for something. */
  const session = useRef<string>(undefined)
  /** What was said about the last one. While it shows, the screen is as good as left. */
  const told = useRef<unknown>(undefined)

  function finish(message: Parameters<typeof showThen>[0], next: () => void) {
    isSending.current = false
    if (session.current) endSession(session.current)
    // After a failure too: the wallet may be linked, and only the answer was lost.
    if (newRecipientLabel) invalidateQueries('user-crypto-wallets')
    else refreshWallets()
    whenInFront(() => {
      useDeeplinkStore.getState().setDeeplinkUrl(null)
      keyboard.dismiss()
      showThen(message, next)
      told.current = useBottomSheetModal.getState().isVisibleWithContent
    })
  }

  const succeed = (next: () => void, subMessage = 'Your wallet has been successfully connected') =>
    finish({ type: 'success', message: 'Wallet connected', subMessage }, next)

  function onErrorHandler(error: ApiError) {
    if (error.message === ALREADY_CONNECTED) succeed(goBack, ALREADY_CONNECTED)
    else finish({ type: 'error', message: 'Error', subMessage: error }, goBack)
  }

  const own = useCreateWalletApi({
    onErrorHandler,
    onSuccessHandler() {
      onLinked()
      succeed(leadOn)
    },
  })
  const recipient = useLinkUserCryptoWalletApi({
    onError: onErrorHandler,
    onSuccess: saved => succeed(() => leadToRecipient(saved)),
  })

  return {
    isLinking: own.isLoading || recipient.isLoading,
    /** Whether a wallet that connects now is to be linked, and a failure to connect one to be told. */
    isReady: () => !isSending.current && useBottomSheetModal.getState().isVisibleWithContent !== told.current,
    /** `topic` is that of the session which this screen has with the wallet, and which ends with the linking. */
    link(address: string, walletName: string, topic?: string) {
      if (isSending.current) return
      isSending.current = true
      session.current = topic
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
