import { useFocusEffect } from '@react-navigation/native'
import { useAuthenticationStore } from '@/services/session/authenticationStore'

const endResetPinFlow = () => useAuthenticationStore.getState().setIsResetPinFlow(false)

/** A return to this screen cancels a PIN reset. Otherwise the next login would count as its last step. */
export const useResetPinFlowEnd = () => useFocusEffect(endResetPinFlow)
