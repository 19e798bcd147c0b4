import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useState } from 'react'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { hasStoredAccount } from '@/services/session/storedAccount'
import { declareScreens } from './declareScreens'
import { authStack } from './screenLists'
import { useStackOptions } from './stackOptions'

const Stack = createNativeStackNavigator<ParamList>()

/** A user whose login is stored on this device only has to enter the PIN. */
export const firstAuthRoute = () => (hasStoredAccount() ? ROUTES.EnterPin : ROUTES.Stories)

/** The screens for signing in and signing up. */
export function Auth() {
  const [initialRoute] = useState(firstAuthRoute)
  const screenOptions = useStackOptions()
  return (
    <Stack.Navigator initialRouteName={initialRoute} screenOptions={screenOptions}>
      {declareScreens(Stack, authStack)}
    </Stack.Navigator>
  )
}
