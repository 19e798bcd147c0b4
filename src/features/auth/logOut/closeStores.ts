import { plainStore } from '@/platform/keyValueStore'
import { logger } from '@/services/log/logger'
import { secureStorage } from '@/services/storage/secureStorage'

/**
 * From here on the stores return nothing and store nothing. Otherwise code that still runs could write data of the old
 * customer back, or continue with the data of the next one.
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
