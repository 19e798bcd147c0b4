import type { AxiosResponse } from 'axios'

/** Every answer of the backend carries its payload in the body field `data`. */
export interface Envelope<Payload> {
  data: Payload
  /** Some refusals come as a success without a payload. */
  error?: { message?: string }
}

export const payload = <Payload>(answer: AxiosResponse<Envelope<Payload>>): Payload => answer.data?.data
