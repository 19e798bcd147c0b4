import { closable } from './closable'
import type { KeyValueStore } from './contract'
import { createEncryptedCodec } from './encryptedCodec'
import { withMemoryFallback } from './withMemoryFallback'

type TextStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'>

function memoryStorage(): TextStorage {
  const entries = new Map<string, string>()
  return {
    getItem: name => entries.get(name) ?? null,
    setItem: (name, text) => void entries.set(name, text),
    removeItem: name => void entries.delete(name),
    key: index => [...entries.keys()][index] ?? null,
    get length() {
      return entries.size
    },
  }
}

/** Falls back to memory in a browser that forbids storage, and in a test without a page. */
function findStorage(): TextStorage {
  try {
    return globalThis.localStorage ?? memoryStorage()
  } catch {
    return memoryStorage()
  }
}

const storage = findStorage()

interface Codec {
  write(name: string, text: string): string
  read(name: string, stored: string): string | undefined
}

const plain: Codec = { write: (_, text) => text, read: (_, stored) => stored }

function openStore(id: string, codec: Codec): KeyValueStore {
  const prefix = `${id}:`

  const get = (key: string) => {
    const stored = storage.getItem(prefix + key)
    return stored === null ? undefined : codec.read(prefix + key, stored)
  }
  const contains = (key: string) => get(key) !== undefined
  const ownNames = () =>
    Array.from({ length: storage.length }, (_, index) => storage.key(index) ?? '').filter(name =>
      name.startsWith(prefix),
    )

  return closable({
    get,
    contains,
    set: (key, text) => storage.setItem(prefix + key, codec.write(prefix + key, text)),
    remove: key => storage.removeItem(prefix + key),
    clear: () => ownNames().forEach(name => storage.removeItem(name)),
    getAllKeys: () =>
      ownNames()
        .map(name => name.slice(prefix.length))
        .filter(contains),
  })
}

/**
 * An entry that was changed, or encrypted with another key, counts as not set. The key is part of the app's script, so
 * the encryption does not protect against somebody who has access to the browser profile.
 */
export const openEncryptedStore = (id: string, encryptionKey: string): KeyValueStore =>
  openStore(id, createEncryptedCodec(encryptionKey))

export const openPlainStore = (id: string): KeyValueStore => openStore(id, plain)

/** Not encrypted, and for data that is not secret. One exception: WalletConnect keeps the keys of its sessions here. */
export const plainStore = withMemoryFallback(openPlainStore('plain-storage'))
