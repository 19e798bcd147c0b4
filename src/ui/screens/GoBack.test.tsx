import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { goBack, navigate, reset } from '@/services/navigation/navigate'
import { navigationRef, type ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { GoBack } from './GoBack'

const Stack = createNativeStackNavigator<ParamList>()
const Page = () => null

const open = () => navigationRef.getRootState()?.routes.map(({ name }) => name)

test('a screen without its parameters closes itself, and never the screen above it', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={ROUTES.Main} component={Page} />
        <Stack.Screen name={ROUTES.SECURITY} component={GoBack} />
        <Stack.Screen name={ROUTES.About} component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  act(() => navigate(ROUTES.SECURITY))
  expect(open()).toEqual(['Main'])

  act(() => reset({ name: ROUTES.Main }, { name: ROUTES.SECURITY }, { name: ROUTES.About }))
  expect(open()).toEqual(['Main', 'SECURITY', 'About'])
  act(goBack)
  expect(open()).toEqual(['Main'])

  act(() => reset({ name: ROUTES.SECURITY }))
  expect(open()).toEqual(['Main'])
})
