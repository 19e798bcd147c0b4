import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react'
import { useEffect } from 'react'
import { expect, test } from 'vitest'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { goBack, navigate } from '@/services/navigation/navigate'
import { navigationRef, type ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { useReviewExits } from './useReviewExits'

const Stack = createNativeStackNavigator<ParamList>()
const Page = () => null
const sent = { id: 't-1' } as TransactionGroup

let openDetails: (sent: TransactionGroup) => void
function Review() {
  const exits = useReviewExits({
    isBusy: false,
    isUncertain: false,
    endBuild: () => false,
    transaction: sent,
    pagesAfter: params => [{ name: ROUTES.TRANSACTION_DETAILS, params }],
  })
  useEffect(() => {
    openDetails = exits.openDetails
  })
  return null
}

const open = () => navigationRef.getRootState()?.routes.map(({ name }) => name)

test('a review that is paid while another screen is in front changes nothing there, and does not show again', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={ROUTES.Main} component={Page} />
        <Stack.Screen name={ROUTES.ORDER_CARD} component={Review} />
        <Stack.Screen name={ROUTES.About} component={Page} />
        <Stack.Screen name={ROUTES.TRANSACTION_DETAILS} component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  act(() => navigate(ROUTES.ORDER_CARD))
  act(() => navigate(ROUTES.About))
  act(() => openDetails(sent))
  expect(open()).toEqual(['Main', 'ORDER_CARD', 'About'])
  act(goBack)
  expect(open()).toEqual(['Main', 'TRANSACTION_DETAILS'])
})
