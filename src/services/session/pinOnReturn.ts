import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { isSumSubSDKOpen } = LOCAL_STORAGE_KEYS.insecure

/**
 * Call it before the app itself sends the user away, to the identity check or to a wallet app. The user can then return
 * without a PIN until `askPinOnReturn` is called.
 */
export const skipPinOnReturn = () => secureStorage.set(isSumSubSDKOpen, 'true')

export const askPinOnReturn = () => secureStorage.remove(isSumSubSDKOpen)

export const isPinSkippedOnReturn = () => Boolean(secureStorage.get(isSumSubSDKOpen))
