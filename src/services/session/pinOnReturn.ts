import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { isSumSubSDKOpen } = LOCAL_STORAGE_KEYS.insecure

/**
 * The app itself sends the user to another one: to the identity check, or to a wallet app. Returns to our app ask for
 * no PIN until `askPinOnReturn` is called.
 */
export const skipPinOnReturn = () => secureStorage.set(isSumSubSDKOpen, 'true')

export const askPinOnReturn = () => secureStorage.remove(isSumSubSDKOpen)

export const isPinSkippedOnReturn = () => Boolean(secureStorage.get(isSumSubSDKOpen))
