import type { AxiosResponse } from 'axios'

/** Every answer of the backend carries its payload in the body field `data`. */
export interface Envelope<Payload> {
  data: Payload
}

export const payload = <Payload>(answer: AxiosResponse<Envelope<Payload>>): Payload => answer.data?.data
