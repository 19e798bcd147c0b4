import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { settings } from '@/platform/settings'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { lock } from '@/services/session/lock'
import { useEmailLink } from './useEmailLink'

it('confirms no request by mail before the PIN that is due', async () => {
  const { result } = renderHook(() => useEmailLink(), { wrapper: queryWrapper() })
  const onTokenReceived = vi.fn()
  lock.require()
  await result.current.triggerAction({
    feature: '2FA_GENERIC',
    url: 'https://app.zorvi.test/email-link?token',
    params: { onTokenReceived },
  })
  expect(onTokenReceived).not.toHaveBeenCalled()
  lock.release()
  expect(onTokenReceived).toHaveBeenCalledExactlyOnceWith('token')
})

it('takes no link to a place in the app for the one in the mail', async () => {
  const { result } = renderHook(() => useEmailLink(), { wrapper: queryWrapper() })
  const onTokenReceived = vi.fn()
  await result.current.triggerAction({
    feature: '2FA_GENERIC',
    url: `https://${settings.APP_LINK_HOST}/goToRoute?routeName=About`,
    params: { onTokenReceived },
  })
  expect(onTokenReceived).not.toHaveBeenCalled()
})
