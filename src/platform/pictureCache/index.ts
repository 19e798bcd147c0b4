import { Image } from 'expo-image'

/**
 * Deletes the downloaded images from the device. A browser also keeps them in its own cache, which the app cannot
 * clear.
 */
export async function forgetPictures(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()])
}
