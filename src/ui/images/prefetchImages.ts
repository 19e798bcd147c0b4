import { Image } from 'expo-image'

/** Loads pictures that will be shown soon into the cache. Cached pictures are not loaded again. */
export function prefetchImages(addresses: string[]): void {
  // A failure does no harm: the picture then loads when it is shown.
  Image.prefetch(addresses, 'memory-disk').catch(() => false)
}
