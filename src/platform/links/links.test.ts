import { expect, test } from 'vitest'
import { appLinkOf } from './appLink'

const host = 'app.zorvi.test:8080'

test.each([
  ['http://app.zorvi.test:8080/kyc?status=RETRY', true],
  ['http://app.zorvi.test:8080/', false],
  ['http://app.zorvi.test:8080/?a=1', false],
  ['http://app.zorvi.test:8080/index.html', false],
  ['http://elsewhere.test/kyc?status=RETRY', false],
  ['http://app.zorvi.test/kyc', false],
])('%s opened the app by a link: %s', (address, isLink) => {
  expect(appLinkOf(address, host)).toBe(isLink ? address : null)
})
