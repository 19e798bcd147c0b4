import { useState } from 'react'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { logger } from '@/services/log/logger'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { DAY } from '@/services/time'
import { useAppRatingStore } from './appRatingStore'

const MINIMUM_VERSION = '1.15.0'
const DAYS_BETWEEN = 30

const { hasUserTriggeredNativeAppRating, lastTimeAppRatingPrompted } = LOCAL_STORAGE_KEYS.insecure

/**
 * Customers are asked again after 31 days at the earliest, and never after they were sent to the store's review prompt.
 */
function isDue() {
  if (secureStorage.get(hasUserTriggeredNativeAppRating)) return false
  const last = secureStorage.get(lastTimeAppRatingPrompted)
  if (!last) return true
  const days = Math.floor((Date.now() - Date.parse(last)) / DAY)
  logger.info(`Last time app rating flow triggered at ${last}, ${days} days ago`)
  return days > DAYS_BETWEEN
}

/**
 * For screens on which the customer completes something, such as a top-up. `triggerAppRatingFlow` requests the
 * question, and the next screen that calls `useOpenAppRating` shows it.
 */
export function useTriggerAppRating() {
  const [shouldTriggerAppRatingFlow] = useState(isDue)
  const isPermitted = useFeatureFlags().isEnabled(FEATURE_FLAGS.app_enable_app_rating_flow, MINIMUM_VERSION)

  async function triggerAppRatingFlow() {
    const { showAppRatingModal, setShowAppRatingModal } = useAppRatingStore.getState()
    if (!isPermitted || showAppRatingModal || !isDue()) return
    secureStorage.set(lastTimeAppRatingPrompted, new Date().toISOString())
    setShowAppRatingModal(true)
  }

  return { shouldTriggerAppRatingFlow, triggerAppRatingFlow }
}
