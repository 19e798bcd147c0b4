import { Image } from 'expo-image'
import { averageOfBlurhash } from './averageOfBlurhash'
import type { DominantColor } from './contract'

/**
 * On phones, JavaScript cannot read the pixels of an image. It gets only the average colour of the whole image, so this
 * ignores the options.
 */
export const dominantColor: DominantColor = async url => {
  // The image is loaded first, because with an address `generateBlurhashAsync` would never settle on iOS if the image
  // cannot be loaded.
  const hash = await Image.generateBlurhashAsync(await Image.loadAsync(url), [1, 1])
  if (!hash) throw new Error('The picture cannot be read')
  return averageOfBlurhash(hash)
}
