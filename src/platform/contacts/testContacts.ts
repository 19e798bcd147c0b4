import { askDialog } from '@/platform/dialogs'
import { plainStore } from '@/platform/keyValueStore'
import { settings } from '@/platform/settings'
import { callSandbox, assertStandInsEnabled } from '@/platform/standIns'
import { ContactsFailure, type ContactsPermission, type DeviceContact, type DeviceContacts } from './contract'

const CHOICE = 'test-contacts'

const choice = () => plainStore.get(CHOICE) as ContactsPermission | undefined

/**
 * Stands in for the system's permission prompt, and for its settings page, where the user can change the permission
 * later.
 */
export async function askForTestContacts(): Promise<ContactsPermission> {
  assertStandInsEnabled('Contacts')
  const answer = await askDialog({
    title: 'Test contacts',
    message: 'A browser has no address book. The app can read a few made-up contacts in its place.',
    buttons: [
      { key: 'denied', text: 'Don’t allow', style: 'cancel' },
      { key: 'authorized', text: 'Allow' },
    ],
  })
  const permission = answer?.button === 'authorized' ? 'authorized' : 'denied'
  plainStore.set(CHOICE, permission)
  return permission
}

/** The sandbox returns the same contacts for every account. Some of these people use the app too. */
export const testContacts: DeviceContacts = {
  permission: async () => (settings.STAND_INS && choice()) || 'denied',

  // As on a phone, the prompt appears only once.
  request: async () => (settings.STAND_INS ? (choice() ?? askForTestContacts()) : 'denied'),

  async getAll() {
    if (choice() !== 'authorized') return []
    try {
      return (await (await callSandbox('contacts')).json()) as DeviceContact[]
    } catch (error) {
      throw new ContactsFailure('unreadable', error)
    }
  },
}
