import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useState } from 'react'
import type { RouteParams } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { hasStoredAccount } from '@/services/session/storedAccount'
import { declareScreens } from './declareScreens'
import { authScreens } from './screenLists'

const Stack = createNativeStackNavigator<Record<string, RouteParams | undefined>>()

/** Signing in and signing up. Somebody known on this device only enters the PIN. */
export function Auth() {
  const [initialRoute] = useState(() => (hasStoredAccount() ? ROUTES.EnterPin : ROUTES.Stories))
  return (
    <Stack.Navigator initialRouteName={initialRoute} screenOptions={{ headerShown: false }}>
      {declareScreens(Stack, authScreens)}
    </Stack.Navigator>
  )
}
