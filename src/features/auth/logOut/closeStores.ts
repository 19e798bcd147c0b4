import { plainStore } from '@/platform/keyValueStore'
import { logger } from '@/services/log/logger'
import { secureStorage } from '@/services/storage/secureStorage'

/** What still runs would write the old customer back: from here on the stores take nothing. */
export function closeStores() {
  for (const store of [plainStore, secureStorage]) {
    try {
      store.close()
    } catch (error) {
      void logger.recordError({ error })
    }
  }
}
