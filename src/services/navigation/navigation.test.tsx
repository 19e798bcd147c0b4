import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, cleanup, render } from '@testing-library/react'
import { useEffect } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { lock } from '@/services/session/lock'
import { goBack, navigate, reset } from './navigate'
import { navigationRef, type ParamList } from './navigationRef'
import { pageUnderLogin, uppermostKey } from './pinScreen'
import { popUntil, popUntilAndNavigateTo, routeExistsInStack } from './rootNavigation'
import { ROUTES } from './routes'
import { useBackHandler } from './useBackHandler'
import { useCloseScreen } from './useCloseScreen'
import { useScreenNavigation } from './useScreenNavigation'

const Outer = createNativeStackNavigator<ParamList>()
const Inner = createNativeStackNavigator<ParamList>()
const Page = () => null

let moves: ReturnType<typeof useScreenNavigation>
function MovingPage() {
  const own = useScreenNavigation()
  useEffect(() => {
    moves = own
  })
  return null
}

const answerBack = vi.fn(() => true)
function StayingPage() {
  useBackHandler(true, answerBack)
  return null
}

let closeSettings: () => void
function Settings() {
  const close = useCloseScreen()
  useEffect(() => {
    closeSettings = close
  })
  return (
    <Inner.Navigator>
      <Inner.Screen name={ROUTES.BASIC_SETTINGS} component={Page} />
      <Inner.Screen name={ROUTES.SECURITY} component={Page} />
      <Inner.Screen name={ROUTES.ORDER_CARD} component={StayingPage} />
      <Inner.Screen name={ROUTES.Re_Authenticate} component={Page} />
    </Inner.Navigator>
  )
}

const outerRoutes = [
  ROUTES.Main,
  ROUTES.BuyCrypto,
  ROUTES.BuyCryptoOrderSummary,
  ROUTES.TRANSACTION_DETAILS,
  ROUTES.SECURITY,
  ROUTES.VerifyEmail,
  ROUTES.Re_Authenticate,
]

/** The names of all open screens, with those of the nested stack in front. */
const open = () => {
  const names: string[] = []
  let state = navigationRef.getRootState() as ReturnType<typeof navigationRef.getRootState> | undefined
  while (state) {
    names.push(...state.routes.map(route => route.name))
    state = state.routes[state.index]?.state as typeof state
  }
  return names
}

beforeEach(() => {
  render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <Outer.Navigator>
        {outerRoutes.map(name => (
          <Outer.Screen key={name} name={name} component={name === ROUTES.BuyCrypto ? MovingPage : Page} />
        ))}
        <Outer.Screen name={ROUTES.SETTINGS_MODAL} component={Settings} />
        <Outer.Screen
          name={ROUTES.AutoBuy}
          component={Page}
          getId={({ params }) => String(params?.id ?? 'default')}
        />
      </Outer.Navigator>
    </NavigationContainer>,
  )
})

afterEach(() => {
  act(() => lock.release())
  cleanup()
})

const go = (...names: (keyof typeof ROUTES)[]) => {
  for (const name of names) act(() => navigate(ROUTES[name]))
}

const loginCode = { flow: '2FA', twoFactorAuthProps: { email: '', pin: '', on2FaSuccess: () => {} } } as const

test('navigate returns to a route that is open, and stays inside the navigator in front while it can', () => {
  go('BuyCrypto', 'BuyCryptoOrderSummary', 'BuyCrypto')
  expect(open()).toEqual(['Main', 'BuyCrypto'])
  go('SETTINGS_MODAL', 'SECURITY')
  expect(open()).toEqual(['Main', 'BuyCrypto', 'SETTINGS_MODAL', 'BASIC_SETTINGS', 'SECURITY'])
})

test('a modal page closes with the pages that it has inside', () => {
  go('BuyCrypto', 'SETTINGS_MODAL', 'SECURITY')
  act(() => closeSettings())
  expect(open()).toEqual(['Main', 'BuyCrypto'])
})

test('a page that answers back presses itself is left by whatever ends its flow, in a nested stack too', () => {
  const atPage = ['Main', 'SETTINGS_MODAL', 'BASIC_SETTINGS', 'ORDER_CARD']
  const ends = [
    () => void popUntil({ targetRouteName: ROUTES.Main }),
    () => reset({ name: ROUTES.Main }),
    () => navigate(ROUTES.Main),
  ]
  for (const end of ends) {
    go('SETTINGS_MODAL', 'ORDER_CARD')
    answerBack.mockReturnValue(true)
    act(goBack)
    expect(open()).toEqual(atPage)
    answerBack.mockReturnValue(false)
    act(end)
    expect(open()).toEqual(['Main'])
  }
})

test('one screen for each id', () => {
  for (const id of ['a', 'b', 'a']) act(() => navigate(ROUTES.AutoBuy, { id }))
  expect(open()).toEqual(['Main', 'AutoBuy'])
})

test('popUntil takes the lowest route of that name in one pop, and leaves no timer behind', async () => {
  go('BuyCrypto', 'BuyCryptoOrderSummary')
  vi.useFakeTimers()
  let isDone = false
  await act(async () => void popUntil({ targetRouteName: ROUTES.Main }).then(() => (isDone = true)))
  expect(open()).toEqual(['Main'])
  expect(isDone).toBe(true)
  expect(vi.getTimerCount()).toBe(0)
  vi.useRealTimers()
  await popUntil({ targetRouteName: ROUTES.SellCrypto })
})

test('the end of a flow leaves its start and what it has led to', () => {
  go('BuyCrypto', 'SETTINGS_MODAL', 'SECURITY')
  expect(routeExistsInStack({ routeName: ROUTES.SECURITY })).toBe(false)
  act(() =>
    popUntilAndNavigateTo({
      initialRouteName: ROUTES.Main,
      navigateToRoutes: [{ name: ROUTES.TRANSACTION_DETAILS, params: { id: 't-1' } }],
    }),
  )
  expect(open()).toEqual(['Main', 'TRANSACTION_DETAILS'])
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ id: 't-1' })
})

test('while the PIN is due everything waits, and then runs whole and in order', () => {
  go('BuyCrypto', 'BuyCryptoOrderSummary')
  act(() => lock.require())
  const locked = ['Main', 'BuyCrypto', 'BuyCryptoOrderSummary', 'Re_Authenticate']
  expect(open()).toEqual(locked)

  act(() => {
    popUntilAndNavigateTo({
      initialRouteName: ROUTES.Main,
      navigateToRoutes: [{ name: ROUTES.TRANSACTION_DETAILS }],
    })
    goBack()
    navigate(ROUTES.SECURITY)
  })
  expect(open()).toEqual(locked)

  act(() => navigate(ROUTES.VerifyEmail, loginCode))
  expect(open()).toEqual([...locked, 'VerifyEmail'])
  act(goBack)
  expect(open()).toEqual(locked)

  act(() => navigate(ROUTES.VerifyEmail, loginCode))
  act(() => lock.release())
  expect(open()).toEqual(['Main', 'SECURITY'])
})

test('the page of the customer and the screen that waits for a mail are found under the PIN screen', () => {
  go('SETTINGS_MODAL', 'SECURITY')
  const page = navigationRef.getCurrentRoute()?.key
  act(() => navigate(ROUTES.VerifyEmail, loginCode))
  const codeScreen = navigationRef.getCurrentRoute()?.key
  act(() => lock.require())
  expect(pageUnderLogin()?.key).toBe(page)
  expect(uppermostKey(ROUTES.VerifyEmail)).toBe(codeScreen)
  expect(uppermostKey(ROUTES.SECURITY)).toBe(page)
})

test('a way round the lock leads back to the PIN screen', () => {
  act(() => lock.require())
  act(() => navigationRef.goBack())
  expect(open()).toEqual(['Main', 'Re_Authenticate'])
  act(() => navigationRef.reset({ index: 0, routes: [{ name: ROUTES.SECURITY }] }))
  expect(navigationRef.getCurrentRoute()?.name).toBe('Re_Authenticate')
})

test('a due PIN still leads to what a screen had asked it for, until that is given up', () => {
  const onCodeSuccess = () => {}
  act(() => navigate(ROUTES.Re_Authenticate, { onCodeSuccess }))
  act(() => navigate(ROUTES.VerifyEmail, loginCode))
  act(() => lock.require())
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'Re_Authenticate',
    params: { onCodeSuccess },
  })
  go('Re_Authenticate')
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'Re_Authenticate', params: undefined })

  act(() => lock.release())
  expect(open()).toEqual(['Main'])
  act(() => navigate(ROUTES.Re_Authenticate, { onCodeSuccess }))
  go('TRANSACTION_DETAILS')
  act(() => lock.require())
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ onCodeSuccess: undefined })

  act(() => lock.release())
  go('SETTINGS_MODAL', 'Re_Authenticate')
  act(() => lock.require())
  act(() => lock.release())
  expect(open()).toEqual(['Main', 'SETTINGS_MODAL', 'BASIC_SETTINGS'])
})

test('a link waits for a stack that has its target, and a reset leaves only what it names', () => {
  const opened = vi.fn()
  cleanup()
  lock.run({ kind: 'link', route: ROUTES.SECURITY, order: 1 }, opened)
  expect(opened).not.toHaveBeenCalled()
  render(
    <NavigationContainer ref={navigationRef}>
      <Outer.Navigator>
        <Outer.Screen name={ROUTES.Main} component={Page} />
        <Outer.Screen name={ROUTES.SECURITY} component={Page} />
      </Outer.Navigator>
    </NavigationContainer>,
  )
  expect(opened).toHaveBeenCalledOnce()
  go('SECURITY')
  act(() => reset({ name: ROUTES.Main }))
  expect(open()).toEqual(['Main'])
})

test("a screen's own moves act only while it is in front, after the PIN where one is due", () => {
  go('BuyCrypto', 'TRANSACTION_DETAILS')
  act(() => {
    moves.goBack()
    moves.replace(ROUTES.SECURITY)
    moves.reset({ name: ROUTES.Main })
    moves.run(goBack)
  })
  expect(open()).toEqual(['Main', 'BuyCrypto', 'TRANSACTION_DETAILS'])

  act(goBack)
  act(() => lock.require())
  act(() => moves.replace(ROUTES.BuyCryptoOrderSummary))
  expect(open()).toEqual(['Main', 'BuyCrypto', 'Re_Authenticate'])
  act(() => lock.release())
  expect(open()).toEqual(['Main', 'BuyCryptoOrderSummary'])
})

test('steps that belong together wait for the PIN together', () => {
  go('TRANSACTION_DETAILS', 'BuyCrypto')
  act(() => lock.require())
  act(() =>
    moves.run(() => {
      goBack()
      goBack()
    }),
  )
  expect(open()).toEqual(['Main', 'TRANSACTION_DETAILS', 'BuyCrypto', 'Re_Authenticate'])
  act(() => lock.release())
  expect(open()).toEqual(['Main'])
})
