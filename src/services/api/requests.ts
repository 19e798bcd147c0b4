import { payload, type Envelope } from './envelope'
import { zorviApi } from './zorviApi'

/** The payload of a signed-in request. What else a request needs it tells `zorviApi` itself. */
export const get = <Answer>(path: string) => zorviApi().get<Envelope<Answer>>(path).then(payload)

/** The same of a list, which the backend leaves out when it is empty. */
export const getList = <Item>(path: string) => get<Item[] | null | undefined>(path).then(list => list ?? [])

export const post = <Answer>(path: string, body?: object) =>
  zorviApi().post<Envelope<Answer>>(path, body).then(payload)

/** A request that takes its body as given. */
export const posting =
  <Body extends object, Answer>(path: string) =>
  (body: Body) =>
    post<Answer>(path, body)
