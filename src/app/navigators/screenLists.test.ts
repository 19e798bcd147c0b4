import { expect, test, vi } from 'vitest'
import { ROUTES } from '@/services/navigation/routes'
import { screens } from '../screens'
import { appRatingScreens, authScreens, mainScreens, settingsScreens, SharedStack } from './screenLists'

// Only the bundler can resolve the images that this screen imports.
vi.mock('@/features/auth/welcome/Stories', () => ({ Stories: undefined }))

const TABS = [ROUTES.Main, ROUTES.ZORVI_WALLET, ROUTES.LINKED_WALLET, ROUTES.Cards, ROUTES.Transfers]
const WITHOUT_SCREEN: string[] = [ROUTES.DevMenu, ROUTES.Home, ROUTES.CreateAccount, ROUTES.CARDS]

test('each stack has its routes only once, and every route is in a stack', () => {
  const stacks = { authScreens, mainScreens, settingsScreens, sharedScreens: SharedStack() }
  const sizes = Object.entries(stacks).map(([name, list]) => {
    expect(new Set(list.map(({ route }) => route)).size).toBe(list.length)
    return [name, list.length]
  })
  expect(Object.fromEntries(sizes)).toEqual({
    authScreens: 20,
    mainScreens: 121,
    settingsScreens: 107,
    sharedScreens: 16,
  })

  const placed = [...authScreens, ...mainScreens, ...settingsScreens, ...appRatingScreens].map(
    ({ route }) => route,
  )
  const all = new Set<string>([...TABS, ...placed])
  expect(Object.values(ROUTES).filter(route => !all.has(route))).toEqual(WITHOUT_SCREEN)
  expect(placed.filter(route => !screens[route])).toEqual([])
})
