import { Image } from 'expo-image'

/** Takes the pictures that were loaded off the device. A browser keeps them with its own cache. */
export async function forgetPictures(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()])
}
