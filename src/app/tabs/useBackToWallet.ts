import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { onHardwareBack } from '@/platform/hardwareBack'
import { navigate } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'

function backToWallet() {
  if (navigationRef.getCurrentRoute()?.name === ROUTES.ZORVI_WALLET) return false
  useHomeStore.getState().setZorviWalletModeOn(true)
  navigate(ROUTES.ZORVI_WALLET)
  return true
}

/** The back button leads from the other tabs to the wallet tab. From there it leaves the app. */
export const useBackToWallet = () => useFocusEffect(useCallback(() => onHardwareBack(backToWallet), []))
