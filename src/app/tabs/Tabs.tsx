import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useIsFocused } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { ROUTES } from '@/services/navigation/routes'
import { UnbuiltScreen } from '../navigators/UnbuiltScreen'

const Tab = createBottomTabNavigator()

const whileFocused = (Body: ComponentType) =>
  function TabBody() {
    return useIsFocused() ? <Body /> : null
  }

const Unbuilt = whileFocused(UnbuiltScreen)

/** The four-tab home of the app. */
export function Tabs() {
  return (
    <Tab.Navigator backBehavior="order" screenOptions={{ headerShown: false }}>
      <Tab.Screen name={ROUTES.ZORVI_WALLET} component={Unbuilt} options={{ tabBarLabel: 'Wallet' }} />
      <Tab.Screen name={ROUTES.LINKED_WALLET} component={Unbuilt} options={{ tabBarLabel: 'Linked' }} />
      <Tab.Screen name={ROUTES.Cards} component={Unbuilt} options={{ tabBarLabel: 'Cards' }} />
      <Tab.Screen name={ROUTES.Transfers} component={Unbuilt} options={{ tabBarLabel: 'Transfers' }} />
    </Tab.Navigator>
  )
}
