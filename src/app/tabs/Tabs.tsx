import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { dimmedTabBarHeight, useHomeStore } from '@/features/customer/home/homeStore'
import { ROUTES } from '@/services/navigation/routes'
import { BluredBackdrop } from '@/ui/layout/BluredBackdrop'
import { screenComponent } from '../navigators/screenComponent'
import { stackOptions } from '../navigators/stackOptions'
import { CardsTab } from './CardsTab'
import { TabsLayout, mountWhileSelected } from './mountWhileSelected'
import { TabBar } from './TabBar'
import { useBackToWallet } from './useBackToWallet'

const Tab = createBottomTabNavigator()

const tabs = [
  { name: ROUTES.ZORVI_WALLET, label: 'Wallet', body: screenComponent(ROUTES.ZORVI_WALLET) },
  { name: ROUTES.LINKED_WALLET, label: 'Linked', body: screenComponent(ROUTES.LINKED_WALLET) },
  { name: ROUTES.Cards, label: 'Cards', body: CardsTab, initialParams: { flow: 'CARDS' } },
  { name: ROUTES.Transfers, label: 'Transfers', body: screenComponent(ROUTES.Transfers) },
].map(tab => ({ ...tab, body: mountWhileSelected(tab.body) }))

/** The four tabs, with which the app starts after the sign-in. */
export function Tabs() {
  useBackToWallet()
  const layout = useHomeStore.use.mainComponentsLayout()

  return (
    <Tab.Navigator
      backBehavior="order"
      screenOptions={{ headerShown: false, sceneStyle: stackOptions.contentStyle }}
      layout={TabsLayout}
      tabBar={props => (
        <>
          <TabBar {...props} />
          <BluredBackdrop customHeight={dimmedTabBarHeight(layout)} />
        </>
      )}
    >
      {tabs.map(({ name, label, body, initialParams }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={body}
          initialParams={initialParams}
          options={{ tabBarLabel: label }}
        />
      ))}
    </Tab.Navigator>
  )
}
