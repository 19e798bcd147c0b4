import type { ParamsOfRoutes } from '@/services/navigation/routeParams'
import { useRouteParams } from '@/services/navigation/useRouteParams'

/**
 * The parameters of a screen that continues a sign-up, a login or a reset. A link, which always carries its
 * route's name along, gives none: it could lead a customer into the account of whoever wrote it.
 */
export function useFlowParams<Name extends keyof ParamsOfRoutes>(): Partial<ParamsOfRoutes[Name]> {
  const params: Partial<ParamsOfRoutes[Name]> = useRouteParams<Name>()
  return 'routeName' in params ? {} : params
}
