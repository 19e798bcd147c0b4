import { createMMKV, type MMKV } from 'react-native-mmkv'
import { closable } from './closable'
import type { KeyValueStore } from './contract'
import { withMemoryFallback } from './withMemoryFallback'

const asStore = (file: MMKV): KeyValueStore =>
  closable({
    get: key => file.getString(key),
    set: (key, text) => file.set(key, text),
    remove: key => {
      file.remove(key)
    },
    clear: () => file.clearAll(),
    contains: key => file.contains(key),
    getAllKeys: () => file.getAllKeys(),
  })

/** The most that the library allows for its default, AES-128. */
const KEY_LENGTH = 16

/**
 * Customers have data that earlier versions of the app have encrypted in this way: with AES-128 and the key as it is.
 * The library ignored what was longer than allowed, so this leaves it out.
 */
export const openEncryptedStore = (id: string, encryptionKey: string): KeyValueStore =>
  asStore(createMMKV({ id, encryptionKey: encryptionKey.slice(0, KEY_LENGTH) }))

export const openPlainStore = (id: string): KeyValueStore => asStore(createMMKV({ id }))

/** Not encrypted, and for data that is not secret. One exception: WalletConnect keeps the keys of its sessions here. */
export const plainStore = withMemoryFallback(openPlainStore('plain-storage'))
