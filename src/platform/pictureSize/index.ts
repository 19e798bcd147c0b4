import { Image } from 'expo-image'
import type { PictureSize } from './contract'

/** Read by the library that draws the pictures, which knows more formats than the system, and keeps them. */
export async function pictureSize(uri: string): Promise<PictureSize> {
  const { width, height } = await Image.loadAsync(uri)
  return { width, height }
}
