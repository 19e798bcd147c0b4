/** Reloads the page, without the link that opened it. */
export function restartApp(): void {
  history.replaceState(history.state, '', '/')
  location.reload()
}

/** Not needed in a browser, where a page keeps its window. */
export const restartForNewWindow = restartApp
