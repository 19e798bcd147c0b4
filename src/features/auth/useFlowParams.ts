import type { AppParamList } from '@/services/navigation/routeParams'
import { useRouteParams } from '@/services/navigation/useRouteParams'

/**
 * The parameters of a screen that continues a sign-up, a login or a PIN reset. Parameters from a link are ignored: its
 * author could lead a customer into the author's own account. A link is recognised by the route name in its parameters.
 */
export function useFlowParams<Name extends keyof AppParamList>(): Partial<AppParamList[Name]> {
  const params: Partial<AppParamList[Name]> = useRouteParams<Name>()
  return 'routeName' in params ? {} : params
}
