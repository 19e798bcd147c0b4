import { useRef } from 'react'
import { closeCodePage } from '@/features/auth/secondFactor/closeCodePage'
import {
  createTwoFactorMutationUnit,
  type TwoFactorUnitProps,
} from '@/features/auth/secondFactor/createTwoFactorMutationUnit'

/**
 * A guarded unit that closes the page of the mailed code before its success handler runs: what that opens would lie
 * under it.
 */
export function createCardUnit<Verb extends string, Data, Body>(
  verb: Verb,
  request: (body: Body) => Promise<Data>,
) {
  const useGuardedUnit = createTwoFactorMutationUnit(verb, request)
  return function useCardUnit(handlers: TwoFactorUnitProps<Data> = {}) {
    const codePage = useRef<string>(undefined)
    return useGuardedUnit({
      ...handlers,
      onSecondFactorDemanded(screenId) {
        codePage.current = screenId
        return handlers.onSecondFactorDemanded?.(screenId)
      },
      onSuccessHandler(data) {
        if (codePage.current) closeCodePage(codePage.current)
        return handlers.onSuccessHandler?.(data)
      },
    })
  }
}
