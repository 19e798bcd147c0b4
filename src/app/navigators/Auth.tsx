import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useState } from 'react'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { hasStoredAccount } from '@/services/session/storedAccount'
import { declareScreens } from './declareScreens'
import { authScreens } from './screenLists'
import { useStackOptions } from './stackOptions'

const Stack = createNativeStackNavigator<ParamList>()

/** Somebody known on this device only enters the PIN. */
export const firstAuthRoute = () => (hasStoredAccount() ? ROUTES.EnterPin : ROUTES.Stories)

/** Signing in and signing up. */
export function Auth() {
  const [initialRoute] = useState(firstAuthRoute)
  const screenOptions = useStackOptions()
  return (
    <Stack.Navigator initialRouteName={initialRoute} screenOptions={screenOptions}>
      {declareScreens(Stack, authScreens)}
    </Stack.Navigator>
  )
}
