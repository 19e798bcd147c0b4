import { QueryClient } from '@tanstack/react-query'
import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { showAlert } from '@/platform/dialogs'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { lock } from '@/services/session/lock'
import { useUnlinking } from './useUnlinking'

const post = vi.hoisted(() => vi.fn(() => new Promise(() => {})))
vi.mock('@/platform/dialogs', () => ({ showAlert: vi.fn() }))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ post }) }))

const pressOk = () => vi.mocked(showAlert).mock.lastCall?.[2]?.at(-1)?.onPress?.()

test('no wallet can be unlinked while the PIN is due, but afterwards it can', async () => {
  const { result } = renderHook(() => useUnlinking(), { wrapper: queryWrapper() })
  result.current('0xab')
  lock.require()
  pressOk()
  lock.release()
  expect(post).not.toHaveBeenCalled()

  result.current('0xab')
  pressOk()
  await vi.waitFor(() => expect(post).toHaveBeenCalledOnce())
})

test('after a failure the list is loaded again, because only the response may have been lost', async () => {
  post.mockRejectedValueOnce({ message: 'Network Error' })
  const client = new QueryClient()
  client.setQueryData(['userExternalCryptoWallets'], [])
  const { result } = renderHook(() => useUnlinking(), { wrapper: queryWrapper(client) })
  result.current('0xab')
  pressOk()
  await vi.waitFor(() =>
    expect(client.getQueryState(['userExternalCryptoWallets'])?.isInvalidated).toBe(true),
  )
})
