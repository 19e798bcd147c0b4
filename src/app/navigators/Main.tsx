import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { RouteParams } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { Tabs } from '../tabs/Tabs'
import { declareScreens } from './declareScreens'
import { mainScreens } from './screenLists'

const Stack = createNativeStackNavigator<Record<string, RouteParams | undefined>>()

/** The signed-in app: the tabs, and every feature screen above them. */
export function Main() {
  return (
    <Stack.Navigator initialRouteName={ROUTES.Main} screenOptions={{ headerShown: false }}>
      <Stack.Screen name={ROUTES.Main} component={Tabs} />
      {declareScreens(Stack, mainScreens)}
    </Stack.Navigator>
  )
}
