import { useState } from 'react'
import { createMutationUnit, type MutationUnitProps } from '@/services/query/createMutationUnit'
import { handleTwoFactorAuthGenericFlows } from './handleTwoFactorAuthGenericFlows'
import { recoverLostResponse } from './recoverLostResponse'

export interface TwoFactorUnitProps<Data> extends MutationUnitProps<Data> {
  /** Runs when the customer is about to be asked for the factor, on the screen of that id; false keeps it closed. */
  onSecondFactorDemanded?: (screenId: string) => unknown
  /** Runs when the request goes out again with a factor. */
  onSecondFactorGiven?: () => unknown
  /** Runs when the request fails again with its second factor, which is told unless the answer is false. */
  onTwoFactorAuthErrorHandler?: (error: unknown) => unknown
}

/**
 * A mutation unit for a request that the server may want confirmed by a second factor. It is loading again while the
 * request runs with that. `findOut` tells what became of a request whose answer was lost, with a factor or without.
 */
export function createTwoFactorMutationUnit<Verb extends string, Data, Body = void>(
  verb: Verb,
  request: (body: Body) => Promise<Data>,
  lookUpOutcome?: (body: Body) => Promise<Data>,
) {
  const findOutOf = (body: Body) => lookUpOutcome && (() => lookUpOutcome(body))
  const useUnit = createMutationUnit(verb, (body: Body) =>
    recoverLostResponse(request(body), findOutOf(body)),
  )
  return function useGuardedUnit(handlers: TwoFactorUnitProps<Data> = {}) {
    const [isRepeating, setIsRepeating] = useState(false)
    const { onSuccessHandler } = handlers
    const unit = useUnit({
      onSuccessHandler,
      onErrorHandler: error =>
        handleTwoFactorAuthGenericFlows({
          error,
          lookUpOutcome: findOutOf(error.reqData as Body),
          ...handlers,
          onSecondFactorGiven() {
            setIsRepeating(true)
            return handlers.onSecondFactorGiven?.()
          },
          onTwoFactorAuthErrorHandler(failure) {
            setIsRepeating(false)
            return handlers.onTwoFactorAuthErrorHandler?.(failure)
          },
          onSuccessHandler(data: Data) {
            setIsRepeating(false)
            return onSuccessHandler?.(data)
          },
        }),
    })
    return { ...unit, isLoading: unit.isLoading || isRepeating }
  }
}
