import { plainStore } from '@/platform/keyValueStore'

function parsed(text: string) {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Stores the keys and sessions of the library. A logout clears this store, and so ends every pairing. */
export const walletConnectStorage = {
  getKeys: async () => plainStore.getAllKeys(),
  getEntries: async <Value>() =>
    plainStore.getAllKeys().map((key): [string, Value] => [key, parsed(plainStore.get(key) ?? '')]),
  getItem: async <Value>(key: string): Promise<Value | undefined> => parsed(plainStore.get(key) ?? ''),
  setItem: async (key: string, value: unknown) => void plainStore.set(key, JSON.stringify(value)),
  removeItem: async (key: string) => plainStore.remove(key),
}
