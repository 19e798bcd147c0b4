import { expect, test } from 'vitest'
import type { KeyValueStore } from './contract'
import { withMemoryFallback } from './withMemoryFallback'

/**
 * Simulates a device that stores only texts up to the length `room`. While `room` is 0, it cannot delete entries
 * either.
 */
function openDevice(entries: Record<string, string> = {}) {
  const onDisk = new Map(Object.entries(entries))
  const device = { room: 0, onDisk }
  const store: KeyValueStore = {
    get: key => onDisk.get(key),
    set(key, text) {
      if (text.length > device.room) throw new Error('No room')
      onDisk.set(key, text)
    },
    remove: key => void (device.room && onDisk.delete(key)),
    clear: () => onDisk.clear(),
    contains: key => onDisk.has(key),
    getAllKeys: () => [...onDisk.keys()],
    close: () => onDisk.clear(),
  }
  return { device, store: withMemoryFallback(store, ['login']) }
}

test('a full device keeps its files unchanged, but the app sees every change', () => {
  const { device, store } = openDevice({ old: '1', away: 'yes' })
  expect(store.set('old', '2')).toBe(false)
  expect(store.set('new', '3')).toBe(false)
  store.remove('away')
  expect([...device.onDisk]).toEqual([
    ['old', '1'],
    ['away', 'yes'],
  ])
  expect(['old', 'new', 'away'].map(store.get)).toEqual(['2', '3', undefined])
  expect(['old', 'new', 'away'].map(store.contains)).toEqual([true, true, false])
  expect(store.getAllKeys()).toEqual(['old', 'new'])

  store.remove('new')
  expect(store.contains('new')).toBe(false)
  store.clear()
  expect(store.getAllKeys()).toEqual([])
})

test('nothing is written before the login that it belongs to', () => {
  const { device, store } = openDevice()
  store.set('login', 'long')
  device.room = 1
  expect(store.set('data', '1')).toBe(false)
  expect(device.onDisk.size).toBe(0)
  device.room = 4
  expect(store.set('data', '2')).toBe(true)
  expect([...device.onDisk.keys()]).toEqual(['login', 'data'])
})

test('failed changes are written as soon as there is room', () => {
  const { device, store } = openDevice({ pin: 'old', biometrics: 'on' })
  store.set('pin', 'new')
  store.remove('biometrics')
  device.room = 4
  expect(store.set('data', '1')).toBe(true)
  expect(Object.fromEntries(device.onDisk)).toEqual({ data: '1', pin: 'new' })
})
