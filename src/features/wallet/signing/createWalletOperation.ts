import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { SignedUserOperations, UserOperationGroup } from '@/features/customer/wallet/walletModel'
import { hasNoResponse } from '@/services/api/apiError'
import { remove0x } from './hex'
import { operationReducer, type FallibleStep, type Operation, type OperationEvent } from './operationMachine'

export interface OperationFailure {
  /** A refused factor has been shown already, and the customer is still asked for one. */
  failed: FallibleStep
  error: unknown
  /** The money may have gone. The next press repeats this very operation; otherwise it builds a new one. */
  isUncertain: boolean
}

interface OperationListener {
  onChange?: (operation: Operation, last: Operation) => unknown
  onAccepted: (transaction: TransactionGroup) => unknown
  onFailed: (failure: OperationFailure) => unknown
}

interface OperationServices {
  sign: (hash: string) => Promise<string | undefined>
  submit: (body: SignedUserOperations) => Promise<TransactionGroup>
}

function failureOf(operation: Operation): OperationFailure | undefined {
  const { step } = operation
  if (step === 'failed') return { failed: operation.failed, error: operation.error, isUncertain: false }
  if (step === 'unanswered') return { failed: 'submission', error: operation.error, isUncertain: true }
  if (step === 'awaitingFactor' && operation.error) {
    return { failed: 'factor', error: operation.error, isUncertain: false }
  }
  return undefined
}

/** Runs an operation: signs what was built, submits what was signed, and tells how it went. */
export function createWalletOperation({ sign, submit }: OperationServices) {
  let operation: Operation = { step: 'idle' }
  let listener: OperationListener | undefined

  /** Tells whether the event was still awaited. */
  function happen(event: OperationEvent) {
    const last = operation
    operation = operationReducer(operation, event)
    if (operation === last) return false
    listener?.onChange?.(operation, last)
    void go(operation)
    return true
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
        (error): OperationEvent => ({ type: hasNoResponse(error) ? 'unanswered' : 'refused', error }),
      )
      happen(await submitted)
    }
    if (current.step === 'accepted') listener?.onAccepted(current.transaction)
    const failure = failureOf(current)
    if (failure) listener?.onFailed(failure)
  }

  return {
    /** The operation outlives many renders of its screen; the handlers given last are called. */
    listen(newest: OperationListener) {
      listener = newest
    },

    /** The customer goes back. What is being signed goes on; anything before that ends, which the answer tells. */
    leave: () => happen({ type: 'left' }),

    /** The screen is gone. What waits for a second factor pays only with that. */
    close: () => happen({ type: 'closed' }),

    /** The press of the customer. `build` starts the build request; it is not called while the operation runs. */
    confirm(build: () => unknown) {
      if (happen({ type: 'confirmed' }) && operation.step === 'building') build()
    },

    /** What the unit of the build request is made with. Once the customer has left, an answer of false keeps it quiet. */
    buildHandlers: {
      onSuccessHandler: (group: UserOperationGroup) => happen({ type: 'built', group }),
      onErrorHandler: (error: unknown) => happen({ type: 'buildFailed', error }),
      onSecondFactorDemanded: (screenId: string) => happen({ type: 'factorDemanded', screenId }),
      onSecondFactorGiven: () => happen({ type: 'factorGiven' }),
      // An operation that fails with its factor tells so itself.
      onTwoFactorAuthErrorHandler: (error: unknown) =>
        happen({ type: 'factorRefused', error }) && operation.step === 'awaitingFactor',
    },
  }
}
