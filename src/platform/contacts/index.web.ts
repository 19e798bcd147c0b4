import type { DeviceContacts } from './contract'

/** No browser lets a page read the address book. */
export const contacts: DeviceContacts = {
  permission: async () => 'denied',
  getAll: async () => [],
}
