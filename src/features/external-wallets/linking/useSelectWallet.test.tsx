import { QueryClient } from '@tanstack/react-query'
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import * as toasts from '@/ui/toasts/toasts'
import { linkUserCryptoWallet, postUserWallets } from '../linkedWalletsApi'
import { AccountCtrl, ClientCtrl } from '../wallet-connect-modal/controllers/connectionCtrls'
import { useOwnWalletSession } from '../wallet-connect-modal/useOwnWalletSession'
import { cleanPeerWalletName } from './cleanPeerWalletName'
import { useSelectWallet } from './useSelectWallet'

const params = vi.hoisted(() => ({ current: {} }))
const screen = vi.hoisted(() => ({ isInFront: true, onFocus: [] as (() => void)[] }))
vi.mock('@/services/navigation/useRouteParams', () => ({ useRouteParams: () => params.current }))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ run: (steps: () => void) => screen.isInFront && steps(), goBack() {} }),
}))
vi.mock('@/services/navigation/useOnFocus', () => ({
  useOnFocus: (onFocus: () => void) => void screen.onFocus.push(onFocus),
}))
vi.mock('../wallet-connect-modal/useOwnWalletSession')
vi.mock('../linkedWalletsApi', async original => ({
  ...(await original<object>()),
  postUserWallets: vi.fn(() => new Promise(() => {})),
  linkUserCryptoWallet: vi.fn(() => new Promise(() => {})),
}))

type Session = ReturnType<typeof useOwnWalletSession>
const notConnected = { isConnected: false } as Session
const paired = {
  isConnected: true,
  address: '0xPaired',
  provider: { session: { topic: 'own', peer: { metadata: { name: ' Rain  bow 🌈' } } } },
} as Session

const open = () => renderHook(() => useSelectWallet(), { wrapper: queryWrapper() })

beforeEach(() => {
  vi.clearAllMocks()
  params.current = {}
  vi.mocked(useOwnWalletSession).mockReturnValue(notConnected)
  screen.isInFront = true
  screen.onFocus = []
})

const comeBack = () => {
  screen.isInFront = true
  return act(async () => screen.onFocus.forEach(onFocus => onFocus()))
}

test('a connected wallet is linked automatically, and only once', async () => {
  const { result, rerender } = open()
  vi.mocked(useOwnWalletSession).mockReturnValue(paired)
  await act(async () => rerender())
  await act(async () => result.current.handleCreateWallet())
  expect(postUserWallets).toHaveBeenCalledExactlyOnceWith({ walletName: 'Rain bow', address: '0xPaired' })
})

test('a wallet that connects while another screen is in front is linked on the return', async () => {
  const { rerender } = open()
  screen.isInFront = false
  vi.mocked(useOwnWalletSession).mockReturnValue(paired)
  await act(async () => rerender())
  expect(postUserWallets).not.toHaveBeenCalled()

  await comeBack()
  await comeBack()
  expect(postUserWallets).toHaveBeenCalledExactlyOnceWith({ walletName: 'Rain bow', address: '0xPaired' })
})

test('a typed address is linked before a connected one, under the name of any open session, and no other wallet while that request is in flight', async () => {
  vi.mocked(useOwnWalletSession).mockReturnValue({ ...paired, isConnected: false, address: undefined })
  const { result, rerender } = open()
  await act(async () => result.current.methods.setValue('walletAddress', '0xTyped'))
  await act(async () => {
    result.current.handleCreateWallet()
    result.current.handleCreateWallet()
  })
  vi.mocked(useOwnWalletSession).mockReturnValue(paired)
  await act(async () => rerender())
  expect(postUserWallets).toHaveBeenCalledExactlyOnceWith({ walletName: 'Rain bow', address: '0xTyped' })
})

test('after a typed address was linked, the next wallet is linked by its own address', async () => {
  vi.mocked(postUserWallets).mockResolvedValueOnce({ data: { data: {} } } as never)
  const { result, rerender } = open()
  await act(async () => result.current.methods.setValue('walletAddress', '0xTyped'))
  await act(async () => result.current.handleCreateWallet())
  await act(async () => useBottomSheetModal.getState().resetIsVisibleWithContent())
  vi.mocked(useOwnWalletSession).mockReturnValue(paired)
  await act(async () => rerender())
  expect(postUserWallets).toHaveBeenLastCalledWith({ walletName: 'Rain bow', address: '0xPaired' })
})

test('after a failure the list is loaded again, also when the message closes, because the backend may show the wallet late', async () => {
  vi.mocked(postUserWallets).mockRejectedValueOnce({ message: 'Network Error' })
  const client = new QueryClient()
  client.setQueryData(['userExternalCryptoWallets'], [])
  const { result } = renderHook(() => useSelectWallet(), { wrapper: queryWrapper(client) })
  await act(async () => result.current.methods.setValue('walletAddress', '0xTyped'))
  await act(async () => result.current.handleCreateWallet())
  const isInvalidated = () => client.getQueryState(['userExternalCryptoWallets'])?.isInvalidated
  expect(isInvalidated()).toBe(true)
  client.setQueryData(['userExternalCryptoWallets'], [])
  const shown = useBottomSheetModal.getState().isVisibleWithContent
  act(() => void (shown && shown.onDismissAction?.()))
  expect(isInvalidated()).toBe(true)
})

test('a response while another screen is in front ends only its own session, and shows on the return', async () => {
  const disconnect = vi.fn(async () => {})
  const connect = (sessionTopic: string) => {
    ClientCtrl.set({ sessionTopic, provider: { disconnect } as never })
    AccountCtrl.set({ isConnected: true })
  }
  useBottomSheetModal.setState({ isVisibleWithContent: null })
  for (const [session, topicByThen, ended] of [
    [notConnected, 'of a payment', 0],
    [paired, 'of a payment', 0],
    [paired, 'own', 1],
  ] as const) {
    let respond = () => {}
    vi.mocked(postUserWallets).mockReturnValueOnce(
      new Promise(resolve => (respond = () => resolve({ data: { data: {} } } as never))),
    )
    connect(session === paired ? 'own' : 'of a payment')
    vi.mocked(useOwnWalletSession).mockReturnValue(session)
    screen.isInFront = true
    const { result } = open()
    await act(async () => result.current.methods.setValue('walletAddress', '0xTyped'))
    await act(async () => result.current.handleCreateWallet())
    screen.isInFront = false
    connect(topicByThen)
    await act(async () => respond())
    expect(disconnect).toHaveBeenCalledTimes(ended)
  }
  expect(useBottomSheetModal.getState().isVisibleWithContent).toBeNull()
  await comeBack()
  expect(useBottomSheetModal.getState().isVisibleWithContent).toMatchObject({ message: 'Wallet connected' })
})

test('with a label the wallet is saved as a recipient; without an address nothing is sent', async () => {
  const errorAlert = vi.spyOn(toasts, 'errorAlert').mockImplementation(() => {})
  params.current = { newRecipientLabel: 'Anna' }
  const { result } = open()
  await act(async () => result.current.handleCreateWallet())
  expect(errorAlert).toHaveBeenCalledWith('Please enter or select a wallet address')
  expect(linkUserCryptoWallet).not.toHaveBeenCalled()

  await act(async () => result.current.methods.setValue('walletAddress', '0xAnna'))
  await act(async () => result.current.handleCreateWallet())
  expect(linkUserCryptoWallet).toHaveBeenCalledExactlyOnceWith({
    address: '0xAnna',
    relation: 'CONTACT',
    walletProviderName: 'UNKNOWN',
    label: 'Anna',
  })
  expect(postUserWallets).not.toHaveBeenCalled()
})

test.each([
  ['Trust  Wallet ', 'Trust Wallet'],
  ['❤️ Zerion', 'Zerion'],
  ['👩‍🚀❤️', ''],
  [undefined, ''],
])('a wallet that calls itself %j gets the name "%s"', (name, stored) => {
  expect(cleanPeerWalletName(name)).toBe(stored)
})
