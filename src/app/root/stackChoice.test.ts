import { expect, test } from 'vitest'
import { chooseStack, type StackChoice } from './stackChoice'

const launch: StackChoice = {
  isSignedIn: false,
  updateAvailable: true,
  codepushFetched: false,
  shouldShowModal: false,
  appVersionFetched: false,
}
const checked = { ...launch, updateAvailable: false, codepushFetched: true, appVersionFetched: true }

test.each<[string, StackChoice, ReturnType<typeof chooseStack>]>([
  ['at launch', launch, 'loading'],
  ['the check of the store version is not over', { ...checked, appVersionFetched: false }, 'loading'],
  ['both checks are over', checked, 'auth'],
  ['an update is offered', { ...checked, shouldShowModal: true }, 'update'],
  [
    'an over-the-air update goes first',
    { ...checked, shouldShowModal: true, updateAvailable: true },
    'loading',
  ],
  ['signed in', { ...checked, isSignedIn: true }, 'main'],
  [
    'an over-the-air update interrupts the session',
    { ...checked, isSignedIn: true, updateAvailable: true },
    'loading',
  ],
])('%s', (_, choice, expected) => {
  expect(chooseStack(choice)).toBe(expected)
})
