import { expect, test } from 'vitest'
import { ROUTES } from '@/services/navigation/routes'
import { addWaiting, mayRun, type Request, type Situation } from './lockRules'

const link = (route: keyof typeof ROUTES, order = 1): Request => ({
  kind: 'link',
  route: ROUTES[route],
  order,
})
const open = (route: keyof typeof ROUTES, flow?: string): Request => ({ kind: 'open', route, flow })

const signedIn: Situation = {
  isPinDue: false,
  stack: 'main',
  routeNames: [ROUTES.Main],
  isAtCodeScreen: false,
  hasStoredAccount: true,
}
const pinDue: Situation = { ...signedIn, isPinDue: true }
const auth: Situation = {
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
const unknownUser: Situation = { ...auth, hasStoredAccount: false }
const loading: Situation = { ...signedIn, stack: undefined, routeNames: [] }

test.each<[string, Request, Situation, boolean]>([
  ['a screen opens while no PIN is due', open('BuyCrypto'), signedIn, true],
  ['a screen waits for the PIN', open('BuyCrypto'), pinDue, false],
  ['the PIN screen opens', open('Re_Authenticate'), pinDue, true],
  ['the code screen of the login opens', open('VerifyEmail', '2FA'), pinDue, true],
  ['the code screen of another request waits', open('VerifyEmail', '2FA_GENERIC'), pinDue, false],
  ['a reset or a pop waits', { kind: 'change' }, pinDue, false],
  ['going back waits', { kind: 'back' }, pinDue, false],
  ['going back from the code screen', { kind: 'back' }, { ...pinDue, isAtCodeScreen: true }, true],
  ['the code of a login under the PIN screen waits', { kind: 'login' }, pinDue, false],
  ['the code of the login that is due', { kind: 'login' }, { ...pinDue, isAtCodeScreen: true }, true],
  ['a link opens', link('BuyCrypto'), signedIn, true],
  ['a link waits for the PIN', link('BuyCrypto'), pinDue, false],
  ['a link to a code screen waits like any other', link('VerifyEmail'), pinDue, false],
  ['a link waits until a stack is there', link('WhiteList'), loading, false],
  ['the open gates open before the PIN', link('EEA_WHITE_LIST'), auth, true],
  ['any other screen waits for the PIN of a known user', link('EnterPhone'), auth, false],
  ['it opens for somebody unknown', link('EnterPhone'), unknownUser, true],
  ['the PIN of a signed-in user is asked of nobody else', link('Re_Authenticate'), unknownUser, false],
  ['a screen of the signed-in app waits for the sign-up', link('BuyCrypto'), unknownUser, false],
])('%s', (_, request, situation, expected) => {
  expect(mayRun(request, situation)).toBe(expected)
})

test('everything waits in its turn, but only the newest link', () => {
  const run = () => {}
  const requests: Request[] = [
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
