import { useRoute } from '@react-navigation/native'
import type { LayoutRouteParams, AppParamList } from './routeParams'

type Given<Name extends keyof AppParamList> = [Name] extends [never] ? object : Partial<AppParamList[Name]>

/**
 * The parameters of the current screen: `useRouteParams<'EnterPhone'>()`. Any of them can be missing, or a string
 * instead of an object, because a link can open any screen. Check those that the screen needs, and go back if one is
 * missing.
 */
export const useRouteParams = <Name extends keyof AppParamList = never>() =>
  (useRoute().params ?? {}) as Given<Name> & LayoutRouteParams
