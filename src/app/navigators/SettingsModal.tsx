import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { RouteParams } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { declareScreens } from './declareScreens'
import { settingsScreens } from './screenLists'

const Stack = createNativeStackNavigator<Record<string, RouteParams | undefined>>()

/** The settings, and every flow opened from them, inside one modal. */
export function SettingsModal() {
  return (
    <Stack.Navigator initialRouteName={ROUTES.BASIC_SETTINGS} screenOptions={{ headerShown: false }}>
      {declareScreens(Stack, settingsScreens)}
    </Stack.Navigator>
  )
}
