import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { renderHook } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { expect, it, vi } from 'vitest'
import { settings } from '@/platform/settings'
import { lock } from '@/services/session/lock'
import { useEmailLink } from './useEmailLink'

const client = new QueryClient()
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
)

it('confirms no request by mail before the PIN that is due', async () => {
  const { result } = renderHook(() => useEmailLink(), { wrapper })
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
  const { result } = renderHook(() => useEmailLink(), { wrapper })
  const onTokenReceived = vi.fn()
  await result.current.triggerAction({
    feature: '2FA_GENERIC',
    url: `https://${settings.APP_LINK_HOST}/goToRoute?routeName=About`,
    params: { onTokenReceived },
  })
  expect(onTokenReceived).not.toHaveBeenCalled()
})
