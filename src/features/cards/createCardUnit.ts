import { useRef, useState } from 'react'
import { closeCodePage } from '@/features/auth/secondFactor/closeCodePage'
import {
  createGuardedMutationUnit,
  type GuardedUnitProps,
} from '@/features/auth/secondFactor/createGuardedMutationUnit'

/**
 * A guarded unit that is loading while the request runs again with its second factor, and closes the page of the
 * mailed code before its success handler runs: what that opens would lie under it.
 */
export function createCardUnit<Verb extends string, Data, Body>(
  verb: Verb,
  request: (body: Body) => Promise<Data>,
) {
  const useGuardedUnit = createGuardedMutationUnit(verb, request)
  return function useCardUnit(handlers: GuardedUnitProps<Data> = {}) {
    const codePage = useRef<string>(undefined)
    const [isRepeating, setIsRepeating] = useState(false)
    const unit = useGuardedUnit({
      ...handlers,
      onSecondFactorDemanded(screenId) {
        codePage.current = screenId
        return handlers.onSecondFactorDemanded?.(screenId)
      },
      onSecondFactorGiven() {
        setIsRepeating(true)
        return handlers.onSecondFactorGiven?.()
      },
      onTwoFactorAuthErrorHandler(error) {
        setIsRepeating(false)
        return handlers.onTwoFactorAuthErrorHandler?.(error)
      },
      onSuccessHandler(data) {
        setIsRepeating(false)
        if (codePage.current) closeCodePage(codePage.current)
        return handlers.onSuccessHandler?.(data)
      },
    })
    return { ...unit, isLoading: unit.isLoading || isRepeating }
  }
}
