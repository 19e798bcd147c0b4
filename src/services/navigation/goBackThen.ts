import { goBack } from './navigate'

/** Closes a page before the next screen opens, so that nobody comes back to it from there. */
export const goBackThen = (openNext: () => void) => {
  goBack()
  openNext()
}
