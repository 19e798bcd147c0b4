import { expect, test } from 'vitest'
import { markLinkReceived, markLinkOpened, markRestart, consumeRestartLink } from './restartLink'

test('a link opens once, whether the restart comes before or after that', () => {
  markRestart()
  expect(consumeRestartLink()).toBeUndefined()

  markLinkReceived('https://app.zorvi.test/kyc?a=1')
  markRestart()
  expect(consumeRestartLink()).toEqual({ link: 'https://app.zorvi.test/kyc?a=1' })
  expect(consumeRestartLink()).toBeUndefined()

  markLinkOpened()
  markRestart()
  expect(consumeRestartLink()).toEqual({ link: null })
})
