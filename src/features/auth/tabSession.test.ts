import { expect, test, vi } from 'vitest'
import { keepLogin } from './tabSession'

test('a device with room for a part of a login keeps no token without the address that it belongs to', () => {
  const set = Storage.prototype.setItem
  let room = 1
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, name, text) {
    if (room-- <= 0) throw new DOMException('Full', 'QuotaExceededError')
    set.call(this, name, text)
  })
  keepLogin({ token: 'access', refreshToken: 'refresh' }, 'ana@example.com', '123456')
  expect(Object.keys(localStorage)).toEqual(['secure-storage:user_email'])
})
