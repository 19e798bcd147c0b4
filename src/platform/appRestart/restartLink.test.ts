import { expect, test } from 'vitest'
import { linkHasCome, linkHasOpened, markRestart, takeRestart } from './restartLink'

test('a link opens once, whether the restart comes before or after that', () => {
  markRestart()
  expect(takeRestart()).toBeUndefined()

  linkHasCome('https://app.zorvi.test/kyc?a=1')
  markRestart()
  expect(takeRestart()).toEqual({ link: 'https://app.zorvi.test/kyc?a=1' })
  expect(takeRestart()).toBeUndefined()

  linkHasOpened()
  markRestart()
  expect(takeRestart()).toEqual({ link: null })
})
