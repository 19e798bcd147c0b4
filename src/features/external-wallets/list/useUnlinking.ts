import { useRef } from 'react'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { showAlert } from '@/platform/dialogs'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { lock } from '@/services/session/lock'
import { useRefreshWallets, useUnLinkWalletAccountApi } from '../linkedWalletUnits'

/** Nothing works any more with a wallet that is no longer linked. */
function forget(address: string) {
  const { userWallets, setUserWallets } = useWalletStore.getState()
  setUserWallets((userWallets ?? []).filter(wallet => wallet.address !== address))
}

/** Asks before a wallet is unlinked. */
export function useUnlinking() {
  const refreshWallets = useRefreshWallets()
  // From the question until its answer: a second press must not ask or unlink again.
  const isBusy = useRef(false)
  const end = () => {
    isBusy.current = false
  }

  const { unLinkWalletAccount } = useUnLinkWalletAccountApi({
    onSuccessHandler({ data: { address } }) {
      end()
      refreshWallets()
      forget(address)
      useBottomSheetModal.getState().showModalWithMessage({
        type: 'success',
        message: 'Wallet unlinked',
        subMessage: 'You can link it again from the wallet list',
      })
    },
    onErrorHandler(error) {
      end()
      // It may be unlinked, and only the answer was lost.
      refreshWallets()
      showError(error)
    },
  })

  return function handleUnlink(address: string) {
    if (isBusy.current) return
    isBusy.current = true
    showAlert('Unlink wallet', `Unlink ${address}?`, [
      { text: 'Cancel', style: 'cancel', onPress: end },
      // The phone keeps its dialogs above the PIN screen, where anybody can press them.
      { text: 'OK', onPress: () => (lock.isPinDue() ? end() : unLinkWalletAccount({ address })) },
    ])
  }
}
