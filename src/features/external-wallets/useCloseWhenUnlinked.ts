import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { isSameAddress } from '@/features/customer/linked-wallets/externalWalletModel'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { goBack } from '@/services/navigation/navigate'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'

/**
 * For a page that works with the linked wallet that was selected when it opened. If the customer unlinks that wallet on
 * another device, another one silently takes its place. The page then closes, and so do the pages below it that use
 * this hook. While `isHeld` is true, it stays open.
 */
export function useCloseWhenUnlinked(isHeld = false) {
  const isFocused = useIsFocused()
  const { run } = useScreenNavigation()
  const [address] = useState(() => useWalletStore.getState().getSelectedWallet()?.address)
  const isUnlinked = useWalletStore(({ userWallets, getSelectedWallet }) => {
    // A wallet that was just linked is selected before the list contains it.
    const isKept = [getSelectedWallet(), ...(userWallets ?? [])].some(wallet =>
      isSameAddress(wallet?.address, address),
    )
    return !!address && userWallets !== null && !isKept
  })

  const leave = useEffectEvent(() =>
    run(() => {
      // If the backend has refused an order because of this, a message already says so.
      const hasMessage = !!useBottomSheetModal.getState().isVisibleWithContent
      if (!hasMessage) showError('This wallet is not linked any more')
      goBack()
    }),
  )
  useEffect(() => {
    if (isUnlinked && isFocused && !isHeld) leave()
  }, [isUnlinked, isFocused, isHeld])
}
