import { expect, test } from 'vitest'
import type {
  ExternalCryptoWallet,
  WalletListing,
} from '@/features/customer/linked-wallets/externalWalletModel'
import { getWalletImageUrl } from './walletImages'

const listings = [
  null,
  { id: '1', name: 'Trust Wallet', image_id: 'trust' },
  { id: '2', name: 'Rainbow' },
] as WalletListing[]

test.each([
  ['Phantom Wallet', /PhantomImage/],
  ['Trust', /getWalletImage\/trust\?/],
  [' Trust Wallet ', /getWalletImage\/trust\?/],
  ['trust', /^own logo$/],
  ['Rainbow', /^own logo$/],
  ['', /^own logo$/],
])('the picture of "%s"', (walletName, picture) => {
  const wallet = { walletName, walletTypeLogoUrl: 'own logo' } as ExternalCryptoWallet
  expect(getWalletImageUrl(wallet, listings)).toMatch(picture)
})

test('an unknown wallet has no picture', () => {
  expect(getWalletImageUrl({ walletName: 'UNKNOWN' } as ExternalCryptoWallet)).toBeNull()
  expect(getWalletImageUrl(undefined, listings)).toBeNull()
})
