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
      try {
        happen({ type: 'signed', signature: await sign(remove0x(current.hash)) })
      } catch (error) {
        happen({ type: 'signingFailed', error })
      }
    }
    if (current.step === 'submitting') {
      try {
        happen({ type: 'accepted', transaction: await submit(current.submission) })
      } catch (error) {
        happen({ type: isUnanswered(error) ? 'unanswered' : 'refused', error })
      }
    }
    if (current.step === 'accepted') handlers?.onAccepted(current.transaction)
    if (current.step === 'failed' || current.step === 'unanswered') handlers?.onFailed(current.error)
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
