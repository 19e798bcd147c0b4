import {
  Contact,
  ContactField,
  getPermissionsAsync,
  requestPermissionsAsync,
  type ContactsPermissionResponse,
} from 'expo-contacts'
import { PermissionsAndroid, Platform } from 'react-native'
import { ContactsFailure, type ContactsPermission, type DeviceContacts } from './contract'

function toPermission({
  granted,
  canAskAgain,
  accessPrivileges,
}: ContactsPermissionResponse): ContactsPermission {
  if (granted) return accessPrivileges === 'limited' ? 'limited' : 'authorized'
  return Platform.OS === 'ios' && canAskAgain ? 'undefined' : 'denied'
}

async function requestOnAndroid(): Promise<ContactsPermission> {
  const result = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.READ_CONTACTS!, {
    title: 'Contacts Permission',
    message: 'This app needs access to your contacts to display them.',
    buttonPositive: 'OK',
  })
  return result === PermissionsAndroid.RESULTS.GRANTED ? 'authorized' : 'denied'
}

const readAll = () =>
  Contact.getAllDetails([ContactField.GIVEN_NAME, ContactField.FAMILY_NAME, ContactField.PHONES])

async function reasonOfFailure() {
  if (Platform.OS !== 'ios') return 'unknown'
  const { granted } = await getPermissionsAsync()
  return granted ? 'unreadable' : 'permissionLost'
}

export const contacts: DeviceContacts = {
  permission: async () => toPermission(await getPermissionsAsync()),

  request: async () =>
    Platform.OS === 'android' ? requestOnAndroid() : toPermission(await requestPermissionsAsync()),

  async getAll() {
    const found = await readAll().catch(async error => {
      throw new ContactsFailure(await reasonOfFailure(), error)
    })
    return found.map(({ givenName, familyName, phones }) => ({
      givenName: givenName ?? undefined,
      familyName: familyName ?? undefined,
      phoneNumbers: phones.flatMap(({ number }) => (number ? [{ number }] : [])),
    }))
  },
}
