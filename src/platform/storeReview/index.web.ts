/** A browser has no app store. */
export async function requestStoreReview(): Promise<void> {
  throw new Error('Not available in a browser')
}
