import { useFocusEffect } from '@react-navigation/native'
import { useAuthenticationStore } from '@/services/session/authenticationStore'

const endResetPinFlow = () => useAuthenticationStore.getState().setIsResetPinFlow(false)

/** Coming back to this screen gives up a PIN reset: the next login must not be taken for its last step. */
export const useResetPinFlowEnd = () => useFocusEffect(endResetPinFlow)
