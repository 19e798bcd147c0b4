import { expect, test } from 'vitest'
import type {
  ExternalCryptoWallet,
  UserCryptoWallet,
} from '@/features/customer/linked-wallets/externalWalletModel'
import { addressOf, recipientsOf, searchRecipients } from './recipients'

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

test('who got money before comes first, and a search finds people and wallets', () => {
  const all = recipientsOf({ people: [person], saved: [saved], linked })
  expect(all.map(addressOf)).toEqual(['0xAbC', '0x1', '0x3'])

  const find = (text: string) => searchRecipients(all, text).map(addressOf)
  expect(find('')).toHaveLength(3)
  expect([find('0xabc'), find('+3519'), find('ab'), find('linked'), find('91 2')]).toEqual([
    ['0xAbC'],
    ['0x1'],
    ['0xAbC', '0x1'],
    ['0x3'],
    [],
  ])
})
