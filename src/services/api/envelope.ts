import type { AxiosResponse } from 'axios'

/** The body of every response of the backend. */
export interface Envelope<Payload> {
  data: Payload
  /** Some errors come with a success status and no payload. */
  error?: { message?: string }
}

export const payload = <Payload>(answer: AxiosResponse<Envelope<Payload>>): Payload => answer.data?.data
