import { hasNoResponse } from '@/services/api/apiError'
import { errorText } from '@/services/api/errorText'

const NO_ANSWER = 'We got no answer.'
const CHECK = 'Check your transfers before you pay again'

/** The text for the customer while the app doesn't know whether the money was sent. */
export function uncertaintyText(error: unknown, canRepeatHere: boolean): string {
  if (!hasNoResponse(error)) return `${errorText(error).replace(/[^.!?]$/, '$&.')} ${CHECK}`
  // Starting again on another screen would pay a second time. Repeating this operation doesn't.
  return `${NO_ANSWER} ${canRepeatHere ? 'Please try again from here: nothing is done twice' : CHECK}`
}
