import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { isSameAddress } from '@/features/customer/linked-wallets/externalWalletModel'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { goBack } from '@/services/navigation/navigate'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'

/**
 * For a page that works with the linked wallet that was selected when it opened. When that one was unlinked on another
 * device, the next one would take its place unasked: the page closes instead, down to where a wallet is chosen. While
 * `isHeld` it stays.
 */
export function useCloseWhenUnlinked(isHeld = false) {
  const isFocused = useIsFocused()
  const { run } = useScreenNavigation()
  const [address] = useState(() => useWalletStore.getState().getSelectedWallet()?.address)
  const isUnlinked = useWalletStore(({ userWallets, getSelectedWallet }) => {
    // One that was linked a moment ago is selected before the list has it.
    const isKept = [getSelectedWallet(), ...(userWallets ?? [])].some(wallet =>
      isSameAddress(wallet?.address, address),
    )
    return !!address && userWallets !== null && !isKept
  })

  const leave = useEffectEvent(() =>
    run(() => {
      // A refused order has said so already.
      const isTold = !!useBottomSheetModal.getState().isVisibleWithContent
      if (!isTold) showError('This wallet is not linked any more')
      goBack()
    }),
  )
  useEffect(() => {
    if (isUnlinked && isFocused && !isHeld) leave()
  }, [isUnlinked, isFocused, isHeld])
}
