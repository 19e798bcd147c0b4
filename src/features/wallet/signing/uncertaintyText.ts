import { hasNoResponse } from '@/services/api/apiError'
import { errorText } from '@/services/api/errorText'

const NO_ANSWER = 'We got no answer.'
const CHECK = 'Check your transfers before you pay again'

/** What the customer reads while nobody knows whether the money has gone. */
export function uncertaintyText(error: unknown, canRepeatHere: boolean): string {
  if (!hasNoResponse(error)) return `${errorText(error).replace(/[^.!?]$/, '$&.')} ${CHECK}`
  // Starting over on another screen would pay again; repeating this very operation does not.
  return `${NO_ANSWER} ${canRepeatHere ? 'Please try again from here: nothing is done twice' : CHECK}`
}
