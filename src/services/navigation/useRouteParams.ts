import { useRoute } from '@react-navigation/native'
import type { LayoutRouteParams, ParamsOfRoutes } from './routeParams'

type Given<Name extends keyof ParamsOfRoutes> = [Name] extends [never]
  ? object
  : Partial<ParamsOfRoutes[Name]>

/**
 * The parameters of the screen's own route: `useRouteParams<'EnterPhone'>()`. Every one may be missing or a plain
 * text, since a link can open any screen: check what the screen cannot do without, and go back when it is not there.
 */
export const useRouteParams = <Name extends keyof ParamsOfRoutes = never>() =>
  (useRoute().params ?? {}) as Given<Name> & LayoutRouteParams
