import { expect, test } from 'vitest'
import type {
  ExternalCryptoWallet,
  UserCryptoWallet,
} from '@/features/customer/linked-wallets/externalWalletModel'
import { addressOf, keysOf, recipientsOf, searchRecipients } from './recipients'

const person = {
  name: 'Ab Ij',
  originalPhoneNumber: '91 2',
  phoneNumber: '+351912',
  walletInfo: [{ address: '0x1' }],
}
const saved = {
  id: 's',
  label: 'Ledger',
  externalCryptoWallet: { address: '0xAbC' },
  sendAgain: true,
} as UserCryptoWallet
const linked = [
  { id: 'e', address: '0x3', chainType: 'EVM' },
  { id: 'p', address: 'So1', chainType: 'SOLANA' },
] as ExternalCryptoWallet[]

test('recipients of earlier transfers come first, and a search finds people and wallets', () => {
  const all = recipientsOf({ people: [person], saved: [saved], linked })
  expect(all.map(addressOf)).toEqual(['0xAbC', '0x1', '0x3'])

  const find = (text: string) => searchRecipients(all, text).map(addressOf)
  expect(find('')).toHaveLength(3)
  expect([find('0xabc'), find('ab'), find('linked')]).toEqual([['0xAbC'], ['0xAbC', '0x1'], ['0x3']])
  for (const number of ['+3519', '91 2', '00351-912', '\u202A+351 912\u202C', '٩١٢']) {
    expect(find(number)).toEqual(['0x1'])
  }
  expect([find('91 3'), find('-')]).toEqual([[], []])
})

test('a row keeps its key when a search removes those above it, and duplicates have different keys', () => {
  const all = recipientsOf({ people: [{ ...person, name: 'Bo' }, person, person], saved: [], linked: [] })
  const keys = keysOf(all)
  expect(new Set(keys).size).toBe(3)
  expect(keysOf(all.slice(1))).toEqual(keys.slice(1))
})
