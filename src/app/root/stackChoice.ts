export interface StackChoice {
  isSignedIn: boolean
  /** The app waits for an over-the-air update. */
  updateAvailable: boolean
  codepushFetched: boolean
  /** A newer store version is to be offered. */
  shouldShowModal: boolean
  appVersionFetched: boolean
}

/** What fills the screen. */
export function chooseStack(choice: StackChoice): 'update' | 'loading' | 'main' | 'auth' {
  const { isSignedIn, updateAvailable, codepushFetched, shouldShowModal, appVersionFetched } = choice
  if (shouldShowModal && appVersionFetched && !updateAvailable) return 'update'
  if (updateAvailable) return 'loading'
  if (isSignedIn) return 'main'
  return codepushFetched && appVersionFetched ? 'auth' : 'loading'
}
