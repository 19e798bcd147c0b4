import type { AxiosResponse } from 'axios'

/** The body of every response of the backend. */
export interface Envelope<Payload> {
  data: Payload
  /** Some errors come with a success status and no payload. */
  error?: { message?: string }
}

export const payload = <Payload>(response: AxiosResponse<Envelope<Payload>>): Payload => response.data?.data
