/** "undefined": never asked. "limited" (iOS): to the contacts that the user has chosen. */
export type ContactsPermission = 'undefined' | 'authorized' | 'limited' | 'denied'

export interface DeviceContact {
  givenName?: string
  familyName?: string
  /** Numbers as the address book holds them. */
  phoneNumbers: { number: string }[]
}

export interface DeviceContacts {
  /** Never asks the user. */
  permission(): Promise<ContactsPermission>
  getAll(): Promise<DeviceContact[]>
}
