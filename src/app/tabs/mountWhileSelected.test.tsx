import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { expect, test } from 'vitest'
import { navigate, navigateByLink } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { TabsLayout, mountWhileSelected } from './mountWhileSelected'

const Tab = createBottomTabNavigator()
const Stack = createNativeStackNavigator()
const Page = () => null
const Wallet = mountWhileSelected(() => <Text>balance</Text>)
const Transfers = mountWhileSelected(() => <Text>payments</Text>)

const Tabs = () => (
  <Tab.Navigator layout={TabsLayout} tabBar={() => null}>
    <Tab.Screen name={ROUTES.ZORVI_WALLET} component={Wallet} />
    <Tab.Screen name={ROUTES.Transfers} component={Transfers} />
  </Tab.Navigator>
)

test('only the selected tab is mounted, however it was selected, and it stays mounted under other screens', () => {
  render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <Stack.Navigator>
        <Stack.Screen name={ROUTES.Main} component={Tabs} />
        <Stack.Screen name={ROUTES.About} component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const bodies = () => ['balance', 'payments'].filter(text => screen.queryByText(text))
  expect(bodies()).toEqual(['balance'])
  act(() => navigate(ROUTES.Transfers))
  expect(bodies()).toEqual(['payments'])
  act(() => navigateByLink(ROUTES.Main, { screen: ROUTES.ZORVI_WALLET }))
  expect(bodies()).toEqual(['balance'])
  act(() => navigate(ROUTES.About))
  expect(bodies()).toEqual(['balance'])
})
