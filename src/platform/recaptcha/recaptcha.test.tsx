import { act, cleanup, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { settings } from '@/platform/settings'
import { ReCaptchaV3 } from '.'
import { checkPage } from './checkPage'

const onReceiveToken = vi.fn()
const onTimeout = vi.fn()

const run = (siteKey: string) =>
  render(
    <ReCaptchaV3
      action="register"
      captchaDomain="https://app.test/"
      siteKey={siteKey}
      onReceiveToken={onReceiveToken}
      onTimeout={onTimeout}
    />,
  )

const script = () => document.querySelector<HTMLScriptElement>('script[src*="recaptcha"]')

beforeEach(() => {
  vi.clearAllMocks()
  vi.useFakeTimers()
})

afterEach(() => {
  cleanup()
  vi.useRealTimers()
  settings.STAND_INS = true
  delete globalThis.grecaptcha
})

it('returns a test token only with stand-ins, and otherwise times out after 20 seconds', () => {
  run('')
  expect(onReceiveToken).toHaveBeenCalledExactlyOnceWith('test-recaptcha-token')
  vi.advanceTimersByTime(20_000)
  expect(onTimeout).not.toHaveBeenCalled()
  cleanup()

  settings.STAND_INS = false
  run('')
  vi.advanceTimersByTime(19_999)
  expect(onTimeout).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(onTimeout).toHaveBeenCalledOnce()
  expect(onReceiveToken).toHaveBeenCalledOnce()
})

it('runs the real script with the site key', async () => {
  const execute = vi.fn(async () => 'real-token')
  globalThis.grecaptcha = { ready: ready => ready(), execute }
  run('site key')
  expect(script()?.src).toContain('render=site%20key')
  await act(async () => script()?.onload?.(new Event('load')))
  expect(execute).toHaveBeenCalledExactlyOnceWith('site key', { action: 'register' })
  expect(onReceiveToken).toHaveBeenCalledExactlyOnceWith('real-token')
  vi.advanceTimersByTime(20_000)
  expect(onTimeout).not.toHaveBeenCalled()
})

it('passes the site key to the web view as data, whatever it contains', () => {
  const page = new DOMParser().parseFromString(
    checkPage('"><script>alert(1)</script>', 'a&amp;b'),
    'text/html',
  )
  expect(page.querySelectorAll('script')).toHaveLength(1)
  expect({ ...page.body.dataset }).toEqual({ siteKey: '"><script>alert(1)</script>', action: 'a&amp;b' })
})
