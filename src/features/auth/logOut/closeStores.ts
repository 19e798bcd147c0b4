import { plainStore } from '@/platform/keyValueStore'
import { logger } from '@/services/log/logger'
import { secureStorage } from '@/services/storage/secureStorage'

/**
 * What still runs would write the old customer back, or go on as the next one: from here on the stores give and take
 * nothing.
 */
export function closeStores(areEmptied = true) {
  for (const store of [plainStore, secureStorage]) {
    try {
      store.close(areEmptied)
    } catch (error) {
      void logger.recordError({ error })
    }
  }
}
