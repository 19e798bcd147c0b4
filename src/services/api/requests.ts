import { payload, type Envelope } from './envelope'
import { zorviApi } from './zorviApi'

/** Sends a GET request with the user's token and returns the payload. For other options call `zorviApi` itself. */
export const get = <Answer>(path: string) => zorviApi().get<Envelope<Answer>>(path).then(payload)

/** Like `get`, for a list. The backend leaves out an empty list; this returns `[]` for it. */
export const getList = <Item>(path: string) => get<Item[] | null | undefined>(path).then(list => list ?? [])

export const post = <Answer>(path: string, body?: object) =>
  zorviApi().post<Envelope<Answer>>(path, body).then(payload)

/** Makes a request function that posts its argument as the body. */
export const posting =
  <Body extends object, Answer>(path: string) =>
  (body: Body) =>
    post<Answer>(path, body)
