import { expect, test, vi } from 'vitest'
import { ROUTES } from '@/services/navigation/routes'
import { screens } from '../screens'
import { appRatingStack, authStack, mainStack, settingsStack, SharedStack } from './screenLists'

// Only the bundler can resolve the images that this screen imports.
vi.mock('@/features/auth/welcome/Stories', () => ({ Stories: undefined }))

const TABS = [ROUTES.Main, ROUTES.ZORVI_WALLET, ROUTES.LINKED_WALLET, ROUTES.Cards, ROUTES.Transfers]
const WITHOUT_SCREEN: string[] = [ROUTES.DevMenu, ROUTES.Home, ROUTES.CreateAccount, ROUTES.CARDS]

test('each stack has its routes only once, and every route is in a stack', () => {
  const stacks = { authStack, mainStack, settingsStack, sharedStack: SharedStack() }
  const sizes = Object.entries(stacks).map(([name, list]) => {
    expect(new Set(list.map(({ route }) => route)).size).toBe(list.length)
    return [name, list.length]
  })
  expect(Object.fromEntries(sizes)).toEqual({
    authStack: 20,
    mainStack: 121,
    settingsStack: 107,
    sharedStack: 16,
  })

  const placed = [...authStack, ...mainStack, ...settingsStack, ...appRatingStack].map(({ route }) => route)
  const all = new Set<string>([...TABS, ...placed])
  expect(Object.values(ROUTES).filter(route => !all.has(route))).toEqual(WITHOUT_SCREEN)
  expect(placed.filter(route => !screens[route])).toEqual([])
})
