import { ActionSheetIOS, Linking } from 'react-native'
import { beforeEach, expect, it, vi } from 'vitest'
import appConfig from '../../../app.config'
import { MAIL_APPS } from './mailApps'

vi.mock('react-native', () => ({
  Platform: { OS: 'ios' },
  Linking: { canOpenURL: vi.fn(), openURL: vi.fn() },
  ActionSheetIOS: { showActionSheetWithOptions: vi.fn() },
}))

// Tests import the browser version by default. This imports the version for phones.
const { openMailApp } = await vi.importActual<typeof import('.')>('./index.ts')

const install = (...addresses: string[]) =>
  vi.mocked(Linking.canOpenURL).mockImplementation(async address => addresses.includes(address))

beforeEach(() => {
  vi.clearAllMocks()
})

it('opens the only mail app of an iPhone and fails without one', async () => {
  install('googlegmail://')
  await openMailApp()
  expect(Linking.openURL).toHaveBeenCalledExactlyOnceWith('googlegmail://')
  install()
  await expect(openMailApp()).rejects.toThrow('No mail app is installed')
})

it.each([
  [1, ['ms-outlook://']],
  [2, []],
])('lets the user choose among several (entry %i)', async (entry, opened) => {
  install('message://', 'ms-outlook://')
  vi.mocked(ActionSheetIOS.showActionSheetWithOptions).mockImplementation((options, choose) => {
    expect(options).toMatchObject({ title: 'Open mail app', options: ['Mail', 'Outlook', 'Cancel'] })
    choose(entry)
  })
  await openMailApp()
  expect(vi.mocked(Linking.openURL).mock.calls.flat()).toEqual(opened)
})

it('lists the URL scheme of every mail app for iOS', () => {
  const schemes = MAIL_APPS.map(({ address }) => address.replace('://', ''))
  expect(appConfig.ios?.infoPlist?.LSApplicationQueriesSchemes).toEqual(expect.arrayContaining(schemes))
})
