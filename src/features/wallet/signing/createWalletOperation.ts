import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { isUnanswered } from '@/services/api/apiError'
import type { SignedUserOperations, UserOperationGroup } from '../walletModel'
import { remove0x } from './hex'
import { next, type Operation, type OperationEvent, type OperationStep } from './operation'

export interface OperationHandlers {
  /** Runs at every new step, for a progress sheet. */
  onStep?: (step: OperationStep) => unknown
  onAccepted: (transaction: TransactionGroup) => unknown
  /** Receives the failure of a build or a submission. */
  onFailed: (error: unknown) => unknown
}

/** Starting over on another screen would pay again; repeating this very operation does not. */
const NO_ANSWER = 'We got no answer. Please try again from here: nothing is done twice'

interface OperationServices {
  sign: (hash: string) => Promise<string | undefined>
  submit: (body: SignedUserOperations) => Promise<TransactionGroup>
}

/** Runs an operation: signs what was built, submits what was signed, and tells how it went. */
export function createWalletOperation({ sign, submit }: OperationServices) {
  let operation: Operation = { step: 'idle' }
  let handlers: OperationHandlers | undefined

  function happen(event: OperationEvent) {
    const last = operation
    operation = next(operation, event)
    if (operation === last) return
    handlers?.onStep?.(operation.step)
    void go(operation)
  }

  async function go(current: Operation) {
    if (current.step === 'signing') {
      const signed = sign(remove0x(current.hash)).then(
        (signature): OperationEvent => ({ type: 'signed', signature }),
        // The signer's own messages mean nothing to a customer.
        (cause): OperationEvent => ({ type: 'signingFailed', error: { cause } }),
      )
      happen(await signed)
    }
    if (current.step === 'submitting') {
      const submitted = submit(current.submission).then(
        (transaction): OperationEvent => ({ type: 'accepted', transaction }),
        (error): OperationEvent => ({ type: isUnanswered(error) ? 'unanswered' : 'refused', error }),
      )
      happen(await submitted)
    }
    if (current.step === 'accepted') handlers?.onAccepted(current.transaction)
    if (current.step === 'failed') handlers?.onFailed(current.error)
    if (current.step === 'unanswered')
      handlers?.onFailed({ ...(current.error as object), message: NO_ANSWER })
  }

  return {
    /** The operation outlives many renders of its screen; the handlers given last are called. */
    listen(newest: OperationHandlers) {
      handlers = newest
    },

    /** The press of the customer. `build` starts the build request; it is not called while the operation runs. */
    confirm(build: () => unknown) {
      const last = operation
      happen({ type: 'confirmed' })
      if (operation !== last && operation.step === 'building') build()
    },

    /** What the unit of the build request is made with. */
    buildHandlers: {
      onSuccessHandler: (group: UserOperationGroup) => happen({ type: 'built', group }),
      onErrorHandler: (error: unknown) => happen({ type: 'buildFailed', error }),
      onTwoFactorAuthErrorHandler: (error: unknown) => happen({ type: 'buildFailed', error }),
      onSecondFactorDemanded: () => happen({ type: 'factorDemanded' }),
    },
  }
}
