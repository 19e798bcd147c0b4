import { act, renderHook } from '@testing-library/react'
import { useEffect } from 'react'
import { expect, test, vi } from 'vitest'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { useKycStore } from '@/features/customer/identity/kycStore'
import type { useUserCardsApi } from '../cardsApi'
import { useOrderCardStore } from '../order/orderCardStore'
import { useLeaveWithoutCard } from './useLeaveWithoutCard'

const get = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))
vi.mock('@/services/navigation/navigate', () => ({ navigate: vi.fn(), replace: vi.fn() }))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ run: (steps: () => void) => steps() }),
}))
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: () => true,
  useFocusEffect: (onFocus: () => void) => useEffect(onFocus, [onFocus]),
  useRoute: () => ({ name: 'Cards' }),
}))

const noCards = { data: [], isSuccess: true, isFetching: false } as unknown as ReturnType<
  typeof useUserCardsApi
>

test('redirects a customer without a card once their status has loaded, however often that fails before', async () => {
  vi.useFakeTimers()
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
  get.mockRejectedValue({ message: 'Not now' })
  renderHook(() => useLeaveWithoutCard(noCards))
  await pass(6)
  expect(navigate).not.toHaveBeenCalled()

  get.mockResolvedValue({ data: { data: {} } })
  await pass(5)
  expect(navigate).toHaveBeenLastCalledWith(ROUTES.CARD_STORIES, undefined)
  vi.useRealTimers()
})

test('stays while an ordered card is missing, also after the retries for an empty list', () => {
  vi.mocked(navigate).mockClear()
  useKycStore.setState({ isFetched: true })
  useCardOnboardingStore.setState({ isFetched: true })
  useOrderCardStore.getState().confirmCard('VIRTUAL')
  renderHook(() => useLeaveWithoutCard({ ...noCards, areRetriesOver: true }))
  expect(navigate).not.toHaveBeenCalled()

  act(() => useOrderCardStore.setState({ confirmedCardTypes: [] }))
  expect(navigate).toHaveBeenCalled()
})
