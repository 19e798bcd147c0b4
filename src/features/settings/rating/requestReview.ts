import { requestStoreReview } from '@/platform/storeReview'
import { logger } from '@/services/log/logger'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

/** Shows the store's review prompt. Even if that fails, the customer is never asked again. Never rejects. */
export async function requestReview(): Promise<void> {
  secureStorage.set(LOCAL_STORAGE_KEYS.insecure.hasUserTriggeredNativeAppRating, 'true')
  try {
    await requestStoreReview()
    logger.info('Review requested successfully')
  } catch (error) {
    logger.error('Error requesting review:', { error })
  }
}
