import { PlainScreen } from '../PlainScreen.fixture'
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { useSharedValue } from 'react-native-reanimated'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { secureStorage } from '@/services/storage/secureStorage'
import { Header } from './Header'
import { injectHooks, injectedHooks } from './injectedHooks'

const { focus, navigate } = vi.hoisted(() => ({ focus: { isFocused: true }, navigate: vi.fn() }))
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: () => focus.isFocused,
}))
vi.mock('@/services/navigation/useRouteParams', () => ({ useRouteParams: () => ({}) }))
vi.mock('@/services/navigation/navigate', () => ({ navigate }))
vi.mock('@/services/user/profileApi', () => ({ useGetUserProfileApi: () => ({ isLoading: false }) }))

function Page() {
  return (
    <PlainScreen>
      <Header scrollY={useSharedValue(0)} headerTitle="Linked" showProfilePicture showPrimaryWallet />
    </PlainScreen>
  )
}

const defaults = { ...injectedHooks }
const advance = (ms: number) => act(() => vi.advanceTimersByTime(ms))
const showsGear = () => {
  const gear = screen.queryByTestId('header-gear')
  return !!gear && gear.getAttribute('aria-hidden') !== 'true'
}

beforeEach(() => {
  vi.useFakeTimers()
  secureStorage.clear()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
  injectHooks(defaults)
})

it('shows the gear with every focus until the user has pressed the avatar', () => {
  const { rerender } = render(<Page />)
  const gearAt = [1999, 1, 1999, 1].map(ms => {
    advance(ms)
    return showsGear()
  })
  expect(gearAt).toEqual([false, true, true, false])

  const refocus = () => {
    for (const isFocused of [false, true]) {
      focus.isFocused = isFocused
      rerender(<Page />)
    }
    advance(2000)
  }
  refocus()
  expect(showsGear()).toBe(true)
  fireEvent.click(screen.getByTestId('header-avatar'))
  expect(navigate).toHaveBeenCalledWith('SETTINGS_MODAL')
  refocus()
  expect(showsGear()).toBe(false)
})

it('shows the linked wallet of the injected hook', () => {
  const { unmount } = render(<Page />)
  expect(screen.queryByTestId('header-walletlist-button')).toBeNull()
  unmount()

  injectHooks({ useLinkedWallet: () => ({ address: '0x1234567890abcdef' }) })
  render(<Page />)
  expect(screen.getByText('0x123...def')).toBeTruthy()
  fireEvent.click(screen.getByTestId('header-walletlist-button'))
  expect(navigate).toHaveBeenCalledWith('WALLET_MODAL')
})
