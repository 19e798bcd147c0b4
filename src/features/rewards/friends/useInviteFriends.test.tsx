import { QueryClient } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useInviteFriends } from './useInviteFriends'
import { useReferralsList } from './useReferralsList'

const { get, copy, share, errorAlert } = vi.hoisted(() => ({
  get: vi.fn(),
  copy: vi.fn(),
  share: { toApp: vi.fn(), toAny: vi.fn(), hasShareSheet: true },
  errorAlert: vi.fn(),
}))
const { toApp, toAny } = share
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: () => true,
}))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))
vi.mock('@/platform/share', () => ({ share }))
vi.mock('@/ui/helpers/copy', () => ({ handleCopy: copy }))
vi.mock('@/ui/toasts/toasts', () => ({ errorAlert }))

beforeEach(() => {
  vi.clearAllMocks()
  share.hasShareSheet = true
})

async function pressAll(codes: object[]) {
  get.mockImplementation(async path => ({
    data: { data: path === 'challenge/referral/codes' ? codes : [] },
  }))
  const { result } = renderHook(() => useInviteFriends(), { wrapper: queryWrapper() })
  await waitFor(() => expect(result.current.isReferralCodesLoading).toBe(false))
  await act(async () => result.current.appToShareList.forEach(({ onPress }) => onPress()))
}

it('invites with the first valid code for many friends, and shows an error if an app does not open', async () => {
  toApp.mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('Not installed'))
  toAny.mockRejectedValue(new Error('Closed'))
  await pressAll([
    { code: 'ONE', status: 'VALID', type: 'SINGLE_USAGE' },
    { code: 'USED', status: 'USED', type: 'MULTIPLE_USAGE' },
    { code: "GOOD$'", status: 'VALID', type: 'MULTIPLE_USAGE' },
    { code: 'LATER', status: 'VALID', type: 'MULTIPLE_USAGE' },
  ])
  const link = expect.stringMatching(/\/referral\?code=GOOD\$'$/)
  expect(toApp.mock.calls).toEqual([
    ['whatsapp', link],
    ['telegram', link],
  ])
  expect(copy).toHaveBeenCalledWith('Invite link', link)
  expect(toAny).toHaveBeenCalledWith('Share via', link)
  expect(errorAlert.mock.calls).toEqual([['Not installed']])
})

it('copies the link if the browser has no share sheet', async () => {
  share.hasShareSheet = false
  toApp.mockResolvedValue(undefined)
  await pressAll([{ code: 'GOOD', status: 'VALID', type: 'MULTIPLE_USAGE' }])
  const link = expect.stringMatching(/^http\S+\/referral\?code=GOOD$/)
  expect(copy.mock.calls).toEqual(Array(2).fill(['Invite link', link]))
  expect(toAny).not.toHaveBeenCalled()
})

it('shares nothing without such a code', async () => {
  await pressAll([{ code: 'ONE', status: 'VALID', type: 'SINGLE_USAGE' }])
  expect(errorAlert.mock.calls).toEqual(Array(4).fill(['no referral code']))
  expect([toApp, toAny, copy].flatMap(({ mock }) => mock.calls)).toEqual([])
})

it('shows an empty list of friends after a failed request, and polls until it has loaded', async () => {
  vi.useFakeTimers()
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
  const friends = [{ id: '1', stepsDone: 1 }]
  get.mockRejectedValueOnce(new Error('No network')).mockResolvedValue({ data: { data: friends } })
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  const { result } = renderHook(() => useReferralsList(), { wrapper: queryWrapper(client) })
  expect(result.current.isReferralInviteesLoading).toBe(true)
  await pass(1)
  expect(get).toHaveBeenCalledOnce()
  expect(result.current).toMatchObject({ isReferralInviteesLoading: false, referralInvitees: [] })
  await pass(5)
  expect(result.current.referralInvitees).toEqual(friends)
  // Loaded data stays when the request of a later visit fails.
  get.mockRejectedValue(new Error('No network'))
  const later = renderHook(() => useReferralsList(), { wrapper: queryWrapper(client) }).result
  await pass(1)
  expect(get).toHaveBeenCalledTimes(3)
  expect(later.current.referralInvitees).toEqual(friends)
  vi.useRealTimers()
})
