import { Contact, ContactField, getPermissionsAsync } from 'expo-contacts'
import { Platform } from 'react-native'
import type { DeviceContacts } from './contract'

export const contacts: DeviceContacts = {
  async permission() {
    const { granted, canAskAgain, accessPrivileges } = await getPermissionsAsync()
    if (granted) return accessPrivileges === 'limited' ? 'limited' : 'authorized'
    return Platform.OS === 'ios' && canAskAgain ? 'undefined' : 'denied'
  },

  async getAll() {
    const found = await Contact.getAllDetails([
      ContactField.GIVEN_NAME,
      ContactField.FAMILY_NAME,
      ContactField.PHONES,
    ])
    return found.map(({ givenName, familyName, phones }) => ({
      givenName: givenName ?? undefined,
      familyName: familyName ?? undefined,
      phoneNumbers: phones.flatMap(({ number }) => (number ? [{ number }] : [])),
    }))
  },
}
