import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PAGE_MESSAGES, SUBMIT_SCRIPT, watchScript } from './pageScripts'

const CODE_FIELD = '<wl-ui-one-time-password></wl-ui-one-time-password>'
const NOTE = '<wl-ui-alert class="wl-alert-info">Done</wl-ui-alert>'

const postMessage = vi.fn()

/** Runs the script like a web view does. */
const inject = (script: string) => new Function(script)()

beforeEach(() => {
  vi.useFakeTimers()
  postMessage.mockReset()
  vi.stubGlobal('ReactNativeWebView', { postMessage })
})
afterEach(() => {
  document.body.innerHTML = ''
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('reports the code field and the success once each, however late they appear', () => {
  inject(watchScript(PAGE_MESSAGES.pinReset))
  vi.advanceTimersByTime(60_000)
  expect(postMessage).not.toHaveBeenCalled()

  document.body.innerHTML = CODE_FIELD
  vi.advanceTimersByTime(1000)
  expect(postMessage.mock.calls).toEqual([['OTP_COMPONENT_SHOWED']])

  document.body.innerHTML = NOTE
  vi.advanceTimersByTime(1000)
  expect(postMessage.mock.calls.slice(1)).toEqual([['TRIGGER_RESET_CARD_PIN_SUCCESS']])
})

test("presses the page's submit button, or reports that the code is missing", () => {
  inject(SUBMIT_SCRIPT)
  expect(postMessage).not.toHaveBeenCalled()

  document.body.innerHTML = `${CODE_FIELD}<button class="wl-button wl-button-primary" type="button">Resend</button>`
  inject(SUBMIT_SCRIPT)
  expect(postMessage.mock.calls).toEqual([['OTP_COMPONENT_VISIBLE']])

  document.body.innerHTML += '<button class="wl-button wl-button-primary" type="primary">Save</button>'
  const press = vi.fn()
  document.querySelector('[type=primary]')!.addEventListener('click', press)
  inject(SUBMIT_SCRIPT)
  expect(press).toHaveBeenCalledTimes(1)
  expect(postMessage).toHaveBeenCalledTimes(1)
})
