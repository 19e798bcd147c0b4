export interface StackChoice {
  isSignedIn: boolean
  /** The app waits for an over-the-air update. */
  updateAvailable: boolean
  codepushFetched: boolean
  /** The app must offer a newer version from the store. */
  shouldShowModal: boolean
  appVersionFetched: boolean
}

/** Chooses what the app shows: a stack of screens or the loading screen. */
export function chooseStack(choice: StackChoice): 'update' | 'loading' | 'main' | 'auth' {
  const { isSignedIn, updateAvailable, codepushFetched, shouldShowModal, appVersionFetched } = choice
  if (shouldShowModal && appVersionFetched && !updateAvailable) return 'update'
  if (updateAvailable) return 'loading'
  if (isSignedIn) return 'main'
  return codepushFetched && appVersionFetched ? 'auth' : 'loading'
}
