import { expect, test } from 'vitest'
import { ROUTES } from '@/services/navigation/routes'
import { addWaiting, mayRun, type NavigationRequest, type LockState } from './lockRules'

const link = (route: keyof typeof ROUTES, order = 1): NavigationRequest => ({
  kind: 'link',
  route: ROUTES[route],
  order,
})
const open = (route: keyof typeof ROUTES, flow?: string): NavigationRequest => ({ kind: 'open', route, flow })

const signedIn: LockState = {
  isPinDue: false,
  stack: 'main',
  routeNames: [ROUTES.Main],
  isAtCodeScreen: false,
  hasStoredAccount: true,
}
const pinDue: LockState = { ...signedIn, isPinDue: true }
const auth: LockState = {
  ...signedIn,
  stack: 'auth',
  routeNames: [
    ROUTES.Stories,
    ROUTES.EnterPhone,
    ROUTES.WhiteList,
    ROUTES.EEA_WHITE_LIST,
    ROUTES.Re_Authenticate,
  ],
}
const unknownUser: LockState = { ...auth, hasStoredAccount: false }
const loading: LockState = { ...signedIn, stack: undefined, routeNames: [] }

test.each<[string, NavigationRequest, LockState, boolean]>([
  ['a screen opens while no PIN is due', open('BuyCrypto'), signedIn, true],
  ['a screen waits for the PIN', open('BuyCrypto'), pinDue, false],
  ['the PIN screen opens', open('Re_Authenticate'), pinDue, true],
  ['the code screen of the login opens', open('VerifyEmail', '2FA'), pinDue, true],
  ['the code screen of another request waits', open('VerifyEmail', '2FA_GENERIC'), pinDue, false],
  ['a reset or a pop waits', { kind: 'change' }, pinDue, false],
  ['going back waits', { kind: 'back' }, pinDue, false],
  ['going back from the code screen', { kind: 'back' }, { ...pinDue, isAtCodeScreen: true }, true],
  ['the last step of a login waits under the PIN screen', { kind: 'login' }, pinDue, false],
  [
    'the last step of a login runs on its code screen',
    { kind: 'login' },
    { ...pinDue, isAtCodeScreen: true },
    true,
  ],
  ['a link opens', link('BuyCrypto'), signedIn, true],
  ['a link waits for the PIN', link('BuyCrypto'), pinDue, false],
  ['a link to a code screen waits like any other', link('VerifyEmail'), pinDue, false],
  ['a link waits while the app loads', link('WhiteList'), loading, false],
  ['the waiting lists open before the PIN', link('EEA_WHITE_LIST'), auth, true],
  ['any other screen waits for the PIN if a login is stored', link('EnterPhone'), auth, false],
  ['it opens if no login is stored', link('EnterPhone'), unknownUser, true],
  [
    'the PIN screen of a signed-in user does not open before the sign-in',
    link('Re_Authenticate'),
    unknownUser,
    false,
  ],
  ['a screen of the main stack waits for the sign-up', link('BuyCrypto'), unknownUser, false],
])('%s', (_, request, state, expected) => {
  expect(mayRun(request, state)).toBe(expected)
})

test('all requests wait in their order, but of the links only the newest', () => {
  const run = () => {}
  const requests: NavigationRequest[] = [
    link('BuyCrypto', 1),
    { kind: 'change' },
    link('SellCrypto', 3),
    open('About'),
    link('BuyCrypto', 2),
  ]
  const waiting = requests.reduce(
    (list, request) => addWaiting(list, { request, run }),
    addWaiting([], { request: { kind: 'back' }, run }),
  )
  expect(waiting.map(({ request }) => request)).toEqual([
    { kind: 'change' },
    { kind: 'change' },
    link('SellCrypto', 3),
    open('About'),
  ])
})
