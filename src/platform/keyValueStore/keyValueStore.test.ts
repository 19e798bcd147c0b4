import { beforeEach, expect, test } from 'vitest'
import { openEncryptedStore, plainStore } from '.'

const store = openEncryptedStore('vault', 'the key')

beforeEach(() => localStorage.clear())

test('stores texts that cannot be read without the key', () => {
  store.set('pin', '123456 – é€')
  store.set('empty', '')
  expect(store.get('pin')).toBe('123456 – é€')
  expect(store.get('empty')).toBe('')
  expect(store.getAllKeys().toSorted()).toEqual(['empty', 'pin'])
  expect(JSON.stringify({ ...localStorage })).not.toContain('123456')
  store.remove('pin')
  store.remove('never set')
  expect(store.contains('pin')).toBe(false)
})

test.each([
  ['is not encrypted', () => 'abc'],
  ['was changed', (encrypted: string) => encrypted.slice(0, -1) + (encrypted.endsWith('0') ? '1' : '0')],
  ['was cut', (encrypted: string) => encrypted.slice(0, 20)],
  ['belongs to another name', () => localStorage.getItem('vault:other')!],
])('an entry that %s counts as not set and harms no other', (_, damage) => {
  store.set('pin', '1')
  store.set('other', '2')
  localStorage.setItem('vault:pin', damage(localStorage.getItem('vault:pin')!))
  expect(store.get('pin')).toBeUndefined()
  expect(store.getAllKeys()).toEqual(['other'])
  store.set('pin', '3')
  expect(store.get('pin')).toBe('3')
})

test('another key decrypts nothing', () => {
  store.set('pin', '1')
  expect(openEncryptedStore('vault', 'another key').get('pin')).toBeUndefined()
  expect(openEncryptedStore('vault', 'the key').get('pin')).toBe('1')
})

test('a closed store is empty, and code that still uses it changes nothing of the next customer', () => {
  const closed = openEncryptedStore('vault', 'the key')
  store.set('pin', 'of the next')
  closed.close(false)
  closed.set('pin', 'of the last')
  closed.remove('pin')
  closed.clear()
  expect([closed.get('pin'), store.get('pin')]).toEqual([undefined, 'of the next'])
})

test('clearing a store leaves the others alone', () => {
  const neighbour = openEncryptedStore('vault-2', 'the key')
  for (const each of [store, neighbour, plainStore]) each.set('id', 'x')
  store.clear()
  expect([store, neighbour, plainStore].map(each => each.get('id'))).toEqual([undefined, 'x', 'x'])
})
