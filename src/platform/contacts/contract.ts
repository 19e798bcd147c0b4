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
  /** Asks the user where the system lets an app ask; it may answer by itself. */
  request(): Promise<ContactsPermission>
  /** Rejects with a `ContactsFailure`. */
  getAll(): Promise<DeviceContact[]>
}

/**
 * - `permissionLost`: the system says that the app may no longer read
 * - `unknown`: it does not say why, so the permission counts as lost
 * - `unreadable`: the permission is still there
 */
type Reason = 'permissionLost' | 'unknown' | 'unreadable'

/** Why the address book could not be read. */
export class ContactsFailure extends Error {
  constructor(
    readonly reason: Reason,
    cause?: unknown,
  ) {
    super('The contacts could not be read', { cause })
  }
}
