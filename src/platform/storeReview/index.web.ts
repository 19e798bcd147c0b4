/** There is no store behind a browser. */
export async function requestStoreReview(): Promise<void> {
  throw new Error('Not available in a browser')
}
