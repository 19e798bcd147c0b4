import { goBack } from './navigate'

/** Closes the current page before the next screen opens, so that going back from there doesn't lead to this page. */
export const goBackThen = (openNext: () => void) => {
  goBack()
  openNext()
}
