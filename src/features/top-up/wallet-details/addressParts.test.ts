import { expect, test } from 'vitest'
import { addressParts } from './addressParts'

test('splits an address into two equal lines without losing a character', () => {
  const address = '0x52908400098527886E0F7030069857D2E4169EE7'
  const parts = addressParts(address)
  expect(Object.values(parts).map(({ length }) => length)).toEqual([6, 15, 17, 4])
  expect(Object.values(parts).join('')).toBe(address)
})
