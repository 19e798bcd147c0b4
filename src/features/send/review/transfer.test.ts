import { expect, test } from 'vitest'
import type { UserCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import type { WithdrawState } from '@/features/customer/wallet/walletStore'
import { transferOf, type ReviewParams } from './transfer'

const entered = {
  withdrawState: {
    amount: '7',
    asset: { assetId: 'usdc', symbol: 'USDC' },
    destinationAddress: ' 0xTyped\n',
  } as WithdrawState,
  magicWalletbalances: {
    accountBalances: [{ accountName: 'USD', assetBalances: [{ assetId: 'usdc' }] }],
  } as MagicWalletBalances,
}
const phoneBookRecipient = {
  name: 'Ab',
  originalPhoneNumber: '91 2',
  walletInfo: [{ address: '0xPerson' }, { address: '0xOther' }],
}
const cryptoWalletRecipient = { externalCryptoWallet: { address: '0xSaved' } } as UserCryptoWallet

test.each<[string, ReviewParams, string | null]>([
  ['a contact', { phoneBookRecipient }, '0xPerson'],
  [
    'nobody if a contact has no wallet',
    { phoneBookRecipient: { ...phoneBookRecipient, walletInfo: [] } },
    null,
  ],
  ['a saved wallet', { cryptoWalletRecipient }, '0xSaved'],
  ['a typed address', {}, '0xTyped'],
])('the money goes to %s, whatever was entered since', (_, recipient, address) => {
  const transfer = transferOf({ ...recipient, accountCurrency: 'EUR' }, entered)
  expect(transfer).toMatchObject({ destinationAddress: address, amount: '7', currency: 'USD' })
})
