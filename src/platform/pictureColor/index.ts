import { Image } from 'expo-image'
import { averageOfBlurhash } from './averageOfBlurhash'
import type { DominantColor } from './contract'

/** Phones give no pixels to the script, but the mean colour of the whole picture: the options change nothing. */
export const dominantColor: DominantColor = async url => {
  // Given the address itself, iOS would never answer for a picture that cannot be loaded.
  const hash = await Image.generateBlurhashAsync(await Image.loadAsync(url), [1, 1])
  if (!hash) throw new Error('The picture cannot be read')
  return averageOfBlurhash(hash)
}
