import type { AppParamList } from '@/services/navigation/routeParams'
import { useRouteParams } from '@/services/navigation/useRouteParams'

/**
 * The parameters of a screen that continues a sign-up, a login or a reset. A link, which always carries its
 * route's name along, gives none: it could lead a customer into the account of whoever wrote it.
 */
export function useFlowParams<Name extends keyof AppParamList>(): Partial<AppParamList[Name]> {
  const params: Partial<AppParamList[Name]> = useRouteParams<Name>()
  return 'routeName' in params ? {} : params
}
