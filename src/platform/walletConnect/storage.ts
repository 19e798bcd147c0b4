import { plainStore } from '@/platform/keyValueStore'

function parsed(text: string) {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Where the library keeps its keys and sessions. A logout empties this store, and with it whatever was paired. */
export const walletConnectStorage = {
  getKeys: async () => plainStore.getAllKeys(),
  getEntries: async <Value>() =>
    plainStore.getAllKeys().map((key): [string, Value] => [key, parsed(plainStore.get(key) ?? '')]),
  getItem: async <Value>(key: string): Promise<Value | undefined> => parsed(plainStore.get(key) ?? ''),
  setItem: async (key: string, value: unknown) => void plainStore.set(key, JSON.stringify(value)),
  removeItem: async (key: string) => plainStore.remove(key),
}
