import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { contacts } from '@/platform/contacts'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { usePhoneBookAccess } from './usePhoneBookAccess'

vi.mock('@/platform/contacts')
vi.mock('@/services/flags/featureFlags', () => ({ useFeatureFlags: () => ({ isEnabled: () => true }) }))

test('contacts that the customer allows in the settings are loaded on the return', async () => {
  vi.mocked(contacts.permission).mockResolvedValue('denied')
  vi.mocked(contacts.getAll).mockResolvedValue([{ givenName: 'Ana', phoneNumbers: [] }])
  const { result } = renderHook(() => usePhoneBookAccess(), { wrapper: queryWrapper() })
  await waitFor(() => expect(result.current.initialCheckComplete).toBe(true))
  expect(result.current).toMatchObject({ accessRequired: true, contacts: [] })

  vi.mocked(contacts.permission).mockResolvedValue('authorized')
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  await waitFor(() => expect(result.current.contacts).toHaveLength(1))
  expect(result.current.accessRequired).toBe(false)
  expect(contacts.request).not.toHaveBeenCalled()
})
