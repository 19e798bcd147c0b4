import { requestStoreReview } from '@/platform/storeReview'
import { logger } from '@/services/log/logger'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

/** Sends the customer to the store's prompt. Whatever comes of it, they are not asked again. Never rejects. */
export async function requestReview(): Promise<void> {
  secureStorage.set(LOCAL_STORAGE_KEYS.insecure.hasUserTriggeredNativeAppRating, 'true')
  try {
    await requestStoreReview()
    logger.info('Review requested successfully')
  } catch (error) {
    logger.error('Error requesting review:', { error })
  }
}
