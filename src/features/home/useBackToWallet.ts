import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { onHardwareBack } from '@/platform/hardwareBack'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useHomeStore } from './homeStore'

function backToWallet() {
  useHomeStore.getState().setZorviWalletModeOn(true)
  navigate(ROUTES.Main, { screen: ROUTES.ZORVI_WALLET })
  return true
}

/** On the other tabs the back button leads to the wallet, not out of the app. */
export const useBackToWallet = () => useFocusEffect(useCallback(() => onHardwareBack(backToWallet), []))
