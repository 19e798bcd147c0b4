import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import axios from 'axios'
import { useEffect } from 'react'
import { afterAll, expect, test, vi } from 'vitest'
import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import { createFakeProvider, refusal } from './connection/provider.fixture'
import { trackPendingPayment } from './pendingPayment'
import { providerMetadata, sessionParams } from './sessionRequest'
import { useOwnWalletSession } from './useOwnWalletSession'
import { WalletConnectModal } from './WalletConnectModal'

// Otherwise a toast that still shows would close itself after the tests, when there is no document any more.
afterAll(cleanup)

const wallet = vi.hoisted(() => ({ open: vi.fn(async () => {}), provider: undefined as unknown }))

vi.mock('@/platform/walletConnect', () => ({
  isPairingAvailable: true,
  openWalletApp: wallet.open,
  createUniversalProvider: async () => wallet.provider,
}))

vi.mock('@/features/transactions/transactionApi', () => ({
  getTransactionDetails: async () => ({ transactionStepsStatus: 'DONE' }),
}))

/** The `useOnFocus` callbacks. Calling one brings its screen to the front. */
const comeBack: (() => void)[] = []
vi.mock('@/services/navigation/useOnFocus', () => ({
  useOnFocus: (onFocus: () => void) =>
    useEffect(() => {
      comeBack.push(onFocus)
      onFocus()
      // oxlint-disable-next-line react-hooks/exhaustive-deps -- a screen opens in front, and stays there
    }, []),
}))

const listing = (name: string): WalletListing => ({ id: name, name, mobile: { native: `${name}://` } })
const listings = { Trust: listing('Trust'), Zerion: listing('Zerion') }

interface HostProps {
  handleErrors: (text: string) => void
  search?: string
  selected?: WalletListing
}

function Host({ handleErrors, search, selected }: HostProps) {
  const { isConnected, address } = useOwnWalletSession()
  return (
    <>
      {isConnected && <p>{`Connected ${address}`}</p>}
      <WalletConnectModal
        projectId="id"
        providerMetadata={providerMetadata}
        sessionParams={sessionParams}
        handleErrors={handleErrors}
        searchValue={search}
        selectedWalletInfo={selected}
      />
    </>
  )
}

const shows = (text: string) => waitFor(() => expect(screen.queryAllByText(text)).not.toEqual([]))

// One long test, because the whole app shares one connection, which outlives every screen.
test('a screen with the modal, from a session of another day to a payment', async () => {
  const { provider, pending, approve } = createFakeProvider('yesterday')
  wallet.provider = provider
  vi.spyOn(axios, 'get')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ data: { listings, total: 2 } })
  const handleErrors = vi.fn()
  const { rerender } = render(<Host handleErrors={handleErrors} />)

  // The list fails to load the first time.
  await waitFor(() => expect(screen.queryByLabelText('Retry')).toBeTruthy())
  fireEvent.click(screen.getByLabelText('Retry'))
  await shows('Connect with QR code')
  expect(provider.disconnect).toHaveBeenCalledOnce()
  expect(screen.queryByText(/Connected/)).toBeNull()

  await act(async () => pending.at(-1)!.reject(refusal))
  await waitFor(() =>
    expect(handleErrors).toHaveBeenCalledExactlyOnceWith('There was a problem connecting your wallet'),
  )

  await act(async () => approve('today'))
  await shows('Connected 0xAbc')
  // Another screen ends the session, but only after the wallet has responded to the payment request.
  let answer = () => {}
  act(() => void trackPendingPayment(() => new Promise<void>(resolve => (answer = resolve))))
  const other = render(<Host handleErrors={handleErrors} />)
  await act(async () => {})
  expect(provider.disconnect).toHaveBeenCalledOnce()
  await act(async () => answer())
  await waitFor(() => expect(provider.disconnect).toHaveBeenCalledTimes(2))
  await shows('Connect with QR code')

  // The session that the other screen connects belongs to it, and ends when it unmounts.
  await act(async () => approve('by the other'))
  await waitFor(() => expect(screen.queryAllByText('Connected 0xAbc')).toHaveLength(1))
  other.unmount()
  expect(provider.disconnect).toHaveBeenCalledTimes(3)
  await act(async () => comeBack[0]!())

  await shows('Connect with QR code')
  await act(async () => approve('tomorrow'))
  await shows('Connected 0xAbc')
  await act(() => provider.disconnect())
  expect(screen.queryByText(/Connected/)).toBeNull()
  // The next pairing code comes by itself.
  await shows('Connect with QR code')

  // A wallet that never responds blocks no other screen once its order is done.
  await act(async () => approve('for an order'))
  await shows('Connected 0xAbc')
  act(() => void trackPendingPayment(() => new Promise<void>(() => {}), 'order'))
  render(<Host handleErrors={handleErrors} />).unmount()
  await shows('Connect with QR code')

  rerender(<Host handleErrors={handleErrors} search="ZER" />)
  expect([screen.queryByText('Zerion'), screen.queryByText('Trust')]).toEqual([expect.anything(), null])
  await act(async () => pending.at(-1)!.reject(refusal))
  await waitFor(() => expect(handleErrors).toHaveBeenCalledTimes(2))

  rerender(<Host handleErrors={handleErrors} selected={listings.Trust} />)
  await waitFor(() =>
    expect(wallet.open).toHaveBeenCalledExactlyOnceWith(`Trust://wc?uri=wc%3A${pending.length}`),
  )
})
