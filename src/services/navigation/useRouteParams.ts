import { useRoute } from '@react-navigation/native'

/**
 * The parameters of the screen's own route. Every one may be missing or a plain text, since a link can open
 * any screen: check what the screen cannot do without, and go back when it is not there.
 */
export const useRouteParams = <Params extends object>(): Partial<Params> =>
  (useRoute().params ?? {}) as Partial<Params>
