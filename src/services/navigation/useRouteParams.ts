import { useRoute } from '@react-navigation/native'
import type { LayoutRouteParams, AppParamList } from './routeParams'

type Given<Name extends keyof AppParamList> = [Name] extends [never] ? object : Partial<AppParamList[Name]>

/**
 * The parameters of the screen's own route: `useRouteParams<'EnterPhone'>()`. Every one may be missing or a plain
 * text, since a link can open any screen: check what the screen cannot do without, and go back when it is not there.
 */
export const useRouteParams = <Name extends keyof AppParamList = never>() =>
  (useRoute().params ?? {}) as Given<Name> & LayoutRouteParams
