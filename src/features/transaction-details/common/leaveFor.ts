import { goBack } from '@/services/navigation/navigate'

/** Closes the details before the next screen opens, so that nobody comes back to them from there. */
export const leaveFor = (openNext: () => void) => {
  goBack()
  openNext()
}
