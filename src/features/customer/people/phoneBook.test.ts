import { expect, test } from 'vitest'
import type { DeviceContact } from '@/platform/contacts/contract'
import { byGivenName, numbersOf, recipientsAmong } from './phoneBook'

const contact = (
  givenName: string | undefined,
  familyName: string | undefined,
  ...numbers: string[]
): DeviceContact => ({
  givenName,
  familyName,
  phoneNumbers: numbers.map(number => ({ number })),
})

test('contacts who use the app keep the names and numbers of the address book', () => {
  const contacts = byGivenName([
    contact('bo', undefined, '91 2', '91 3'),
    contact('Ab Cd', 'Ef Gh Ij', '91 2'),
    contact(undefined, 'Zed'),
  ])
  expect(numbersOf(contacts)).toEqual(['91 2', '91 2', '91 3'])

  const walletInfo = [{ address: '0x1' }]
  const recipients = recipientsAmong(contacts, {
    '91 2': [
      { phoneNumber: '+351912', walletInfo },
      { phoneNumber: '+351912', walletInfo: [] },
      { walletInfo },
    ],
    '91 3': [{ phoneNumber: '+351913', walletInfo, sendAgain: true }],
  })
  expect(recipients).toEqual([
    { name: 'Ab Ij', originalPhoneNumber: '91 2', phoneNumber: '+351912', walletInfo },
    { name: 'bo', originalPhoneNumber: '91 3', phoneNumber: '+351913', walletInfo, sendAgain: true },
  ])
})
