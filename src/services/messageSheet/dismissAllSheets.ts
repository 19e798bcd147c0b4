let dismissAll = () => {}

/** Called by the host of the message sheet, which knows every sheet that is open. */
export function registerSheetCloser(closer: () => void) {
  dismissAll = closer
  return () => {
    if (dismissAll === closer) dismissAll = () => {}
  }
}

/**
 * Closes every open sheet, the message sheet among them. The sheet library's own "dismiss all" does not reach
 * a sheet asked for a moment ago, and a "waiting" message that nobody can close would stay.
 */
export const dismissAllSheets = () => dismissAll()
