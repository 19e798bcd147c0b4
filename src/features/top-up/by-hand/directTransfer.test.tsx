import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { cleanup, fireEvent, render, screen, within } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { MOCK_WALLET_BALANCES } from '@/features/customer/wallet/mockBalances'
import type { MagicWallet, TokenBalance } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { TransferByHand } from '@/features/external-wallets/paying/by-hand/TransferByHand'
import { WalletQrModalContent } from '@/features/wallet/WalletQrModalContent'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { errorAlert } from '@/ui/toasts/toasts'
import { useDirectTransfer } from './useDirectTransfer'

vi.mock('@/services/api/zorviApi')
vi.mock('@/ui/toasts/toasts')

const Details = () => <TransferByHand {...useDirectTransfer()} notes={[]} />

const eura = MOCK_WALLET_BALANCES.accountBalances[0]!.assetBalances[0]!
const unknown = { ...eura, assetId: 'unknown' }
const wallet = { address: '0x1234567890', qrCodeUrl: '/qr.png' } as MagicWallet

function show(token: TokenBalance, userMagicWallet: MagicWallet, amount = '') {
  const { topUpState } = useMagicWalletStore.getState()
  useMagicWalletStore.setState({ userMagicWallet, topUpState: { ...topUpState, sourceToken: token, amount } })
  render(<Details />, { wrapper: queryWrapper() })
  return screen.queryByTestId('To your Zorvi Wallet-copy')?.textContent
}

beforeEach(() => {
  cleanup()
  vi.mocked(errorAlert).mockClear()
})

test("shows the wallet's address for tokens that it supports", () => {
  expect(show(eura, wallet)).toContain('0x1234...7890')
  cleanup()
  expect(show(unknown, { ...wallet, supportedAssets: [{ id: 'unknown' }] })).toContain('0x1234...7890')
})

test.each([
  ['a token that it does not know', unknown, wallet],
  ['a wallet that has none yet', eura, { ...wallet, address: '' }],
])('there is neither an address nor a QR code for %s', (_, token, ownWallet) => {
  expect(show(token, ownWallet)).toBeUndefined()
  fireEvent.click(screen.getByLabelText('Show QR code'))
  expect(errorAlert).toHaveBeenCalledWith('QR code not available')
})

test.each([
  ['1234.5678910', '1 234.567891'],
  ['1234.', '1 234'],
  ['100', '100'],
])('shows the amount %s with all its digits', (typed, expected) => {
  show(eura, wallet, typed)
  expect(within(screen.getByTestId('Amount-copy')).getByText(expected)).toBeTruthy()
})

test('without an amount the customer can send any', () => {
  show(eura, wallet)
  expect(screen.getByText('Any amount')).toBeTruthy()
})

test('a QR code that cannot be loaded leaves no empty frame', () => {
  render(<WalletQrModalContent qrCodeUrl="/qr.png" />, { wrapper: BottomSheetModalProvider })
  fireEvent.error(screen.getByAltText('QR code of the address'))
  expect(screen.getByText('QR code not available')).toBeTruthy()
})
