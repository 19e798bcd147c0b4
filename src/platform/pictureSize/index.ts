import { Image } from 'expo-image'
import type { PictureSize } from './contract'

/** Uses the library that also shows the images: it supports more formats than the system, and caches the image. */
export async function pictureSize(uri: string): Promise<PictureSize> {
  const { width, height } = await Image.loadAsync(uri)
  return { width, height }
}
