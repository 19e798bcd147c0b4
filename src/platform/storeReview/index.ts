import { isAvailableAsync, requestReview } from 'expo-store-review'

/** Asks for the store's own review prompt. The system decides whether it appears, and does not report that. */
export async function requestStoreReview(): Promise<void> {
  if (!(await isAvailableAsync())) throw new Error('This app cannot be reviewed here')
  await requestReview()
}
