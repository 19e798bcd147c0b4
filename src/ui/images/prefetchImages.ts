import { Image } from 'expo-image'

/** Fetches pictures that will be shown soon; those that are there already are not fetched again. */
export function prefetchImages(addresses: string[]): void {
  // A picture that is missing shows when it is drawn.
  Image.prefetch(addresses, 'memory-disk').catch(() => false)
}
