import { isAvailableAsync, requestReview } from 'expo-store-review'

/** The store's own prompt. The system decides whether it shows, and tells nobody. */
export async function requestStoreReview(): Promise<void> {
  if (!(await isAvailableAsync())) throw new Error('This app cannot be reviewed here')
  await requestReview()
}
