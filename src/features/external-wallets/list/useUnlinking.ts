import { useRef } from 'react'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { showAlert } from '@/platform/dialogs'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { lock } from '@/services/session/lock'
import { useRefreshWallets, useUnLinkWalletAccountApi } from '../linkedWalletUnits'

/** Removes an unlinked wallet from the store at once, so that no screen still offers it. */
function removeFromStore(address: string) {
  useWalletStore.setState(({ userWallets, selectedWallet }) => ({
    userWallets: userWallets?.filter(wallet => wallet.address !== address) ?? null,
    selectedWallet: selectedWallet?.address === address ? null : selectedWallet,
  }))
}

/** Unlinks a wallet after the customer has confirmed it. */
export function useUnlinking() {
  const refreshWallets = useRefreshWallets()
  // True from the dialog until the response. Otherwise a second press opens a second dialog or sends a second request.
  const isBusy = useRef(false)
  const end = () => {
    isBusy.current = false
  }

  const { unLinkWalletAccount } = useUnLinkWalletAccountApi({
    onSuccessHandler({ data: { address } }) {
      end()
      refreshWallets()
      removeFromStore(address)
      useBottomSheetModal.getState().showModalWithMessage({
        type: 'success',
        message: 'Wallet unlinked',
        subMessage: 'You can link it again from the wallet list',
      })
    },
    onErrorHandler(error) {
      end()
      // The wallet may be unlinked, and only the response was lost.
      refreshWallets()
      showError(error)
    },
  })

  return function handleUnlink(address: string) {
    if (isBusy.current) return
    isBusy.current = true
    showAlert('Unlink wallet', `Unlink ${address}?`, [
      { text: 'Cancel', style: 'cancel', onPress: end },
      // Phones show dialogs above the PIN screen, where anybody could press this button.
      { text: 'OK', onPress: () => (lock.isPinDue() ? end() : unLinkWalletAccount({ address })) },
    ])
  }
}
