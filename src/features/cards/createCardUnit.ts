import { useRef } from 'react'
import { closeCodePage } from '@/features/auth/secondFactor/closeCodePage'
import {
  createTwoFactorMutationUnit,
  type TwoFactorUnitProps,
} from '@/features/auth/secondFactor/createTwoFactorMutationUnit'

/**
 * Creates a mutation that may ask for a second factor. It closes the page for the mailed code before the success
 * handler runs. Otherwise whatever the handler opens would lie under that page.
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
