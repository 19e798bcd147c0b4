import Constants from 'expo-constants'
import { v4 as randomUuid } from 'uuid'
import { plainStore } from '@/platform/keyValueStore'
import type { Device } from './contract'
import { regionCode } from './regionCode'

const UNIQUE_ID_KEY = 'device-id'

const version = Constants.expoConfig?.version ?? '0.0.0'

/** One id for this browser profile, made at the first question. */
async function getUniqueId() {
  const known = plainStore.get(UNIQUE_ID_KEY)
  if (known) return known
  const id = randomUuid()
  plainStore.set(UNIQUE_ID_KEY, id)
  return id
}

export const device: Device = {
  os: 'android',
  version,
  readableVersion: `${version}.0`,
  model: 'Browser',
  getName: async () => 'Web browser',
  getUniqueId,
  isEmulator: async () => false,
  regionCode,
}
