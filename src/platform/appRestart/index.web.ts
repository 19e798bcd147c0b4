/** Runs the app's script again from its first line. A link that opened the page is not opened a second time. */
export function restartApp(): void {
  history.replaceState(history.state, '', '/')
  location.reload()
}

/** A page has the same window for good. */
export const restartForNewWindow = restartApp
