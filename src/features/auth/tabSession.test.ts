import { expect, test, vi } from 'vitest'
import { saveLogin } from './tabSession'

test('a disk that is almost full stores no token without the email that it belongs to', () => {
  const set = Storage.prototype.setItem
  let remainingWrites = 1
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, name, text) {
    if (remainingWrites-- <= 0) throw new DOMException('Full', 'QuotaExceededError')
    set.call(this, name, text)
  })
  saveLogin({ token: 'access', refreshToken: 'refresh' }, 'ana@example.com', '123456')
  expect(Object.keys(localStorage)).toEqual(['secure-storage:user_email'])
})
