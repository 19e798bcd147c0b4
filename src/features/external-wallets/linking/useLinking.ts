import { useRef } from 'react'
import { keyboard } from '@/platform/keyboard'
import type { ApiError } from '@/services/api/apiError'
import { useDeeplinkStore } from '@/services/links/deeplinkStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { useCreateWalletApi, useLinkUserCryptoWalletApi } from '../linkedWalletUnits'
import { ALREADY_CONNECTED } from '../linkedWalletsApi'
import { endSession } from '../wallet-connect-modal/endSession'
import { useAfterLinking } from './useAfterLinking'

/**
 * - `sending`: the request is on its way
 * - `telling`: its end is being told, after which the screen is usually left
 */
type Step = 'ready' | 'sending' | 'telling'

/** Sends what is to be linked, tells how that has ended, and leads on. */
export function useLinking() {
  const { newRecipientLabel } = useRouteParams<'SELECT_WALLET'>()
  const { goBack } = useScreenMoves()
  const invalidateQueries = useInvalidateQueries()
  const { leadOn, leadToRecipient } = useAfterLinking()
  const step = useRef<Step>('ready')

  function clear() {
    step.current = 'telling'
    useDeeplinkStore.getState().setDeeplinkUrl(null)
    keyboard.dismiss()
  }

  const then = (action: () => void) => () => {
    step.current = 'ready'
    action()
  }

  function tellSuccess(onDismiss: () => void, subMessage = 'Your wallet has been successfully connected') {
    clear()
    useBottomSheetModal.getState().showModalWithMessage({
      type: 'success',
      message: 'Wallet connected',
      subMessage,
      onDismissAction: then(onDismiss),
    })
  }

  function onErrorHandler(error: ApiError) {
    endSession()
    if (error.message === ALREADY_CONNECTED) return tellSuccess(goBack, ALREADY_CONNECTED)
    clear()
    showError(error, then(goBack))
  }

  const own = useCreateWalletApi({
    onErrorHandler,
    onSuccessHandler: () =>
      tellSuccess(() => {
        endSession()
        invalidateQueries(['userExternalCryptoWallets', 'allAccountsBalances'])
        leadOn()
      }),
  })
  const recipient = useLinkUserCryptoWalletApi({
    onError: onErrorHandler,
    onSuccess: saved =>
      tellSuccess(() => {
        endSession()
        invalidateQueries('user-crypto-wallets')
        leadToRecipient(saved)
      }),
  })

  return {
    isLinking: own.isLoading || recipient.isLoading,
    /** Whether a wallet that connects now is to be linked, and a failure to connect one to be told. */
    isReady: () => step.current === 'ready',
    link(address: string, walletName: string) {
      if (step.current === 'sending') return
      step.current = 'sending'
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
