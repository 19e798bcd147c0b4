import type { TransactionGroup } from '@/features/transactions/transactionModel'
import type { SignedUserOperations, UserOperationGroup } from '../walletModel'
import { add0x } from './hex'

/**
 * One operation that moves value out of the wallet: the backend builds it, the device signs its hash, the
 * backend executes it.
 *
 *     idle ─► building ─► signing ─► submitting ─► accepted
 *                │  ▲                  │     ▲
 *                ▼  │                  ▼     │
 *            awaitingFactor          unanswered
 *
 * Every step can end in `failed`, from where the customer starts anew. An operation whose submission got no
 * answer may have been executed: it is sent again as it was, never built anew.
 */
export type Operation =
  | { step: 'idle' }
  | { step: 'building' }
  /** The customer is asked for a second factor and may leave without one. */
  | { step: 'awaitingFactor' }
  | { step: 'signing'; group: UserOperationGroup; hash: string }
  | { step: 'submitting'; submission: SignedUserOperations }
  | { step: 'unanswered'; submission: SignedUserOperations; error: unknown }
  | { step: 'accepted'; transaction: TransactionGroup }
  | { step: 'failed'; error: unknown }

export type OperationStep = Operation['step']

export type OperationEvent =
  | { type: 'confirmed' }
  | { type: 'factorDemanded' }
  | { type: 'built'; group: UserOperationGroup }
  | { type: 'buildFailed'; error: unknown }
  /** Without a signature when signing did not come about. */
  | { type: 'signed'; signature?: string }
  /** It could not even be tried. */
  | { type: 'signingFailed'; error: unknown }
  | { type: 'accepted'; transaction: TransactionGroup }
  | { type: 'refused'; error: unknown }
  | { type: 'unanswered'; error: unknown }

type Transitions = {
  [Step in OperationStep]?: {
    [Type in OperationEvent['type']]?: (
      operation: Extract<Operation, { step: Step }>,
      event: Extract<OperationEvent, { type: Type }>,
    ) => Operation
  }
}

const build = (): Operation => ({ step: 'building' })
const fail = (_: Operation, { error }: { error: unknown }): Operation => ({ step: 'failed', error })

/** Only the first hash is signed. */
function sign(_: Operation, { group }: { group: UserOperationGroup }): Operation {
  const hash = group?.hashesToSign?.[0]
  return hash
    ? { step: 'signing', group, hash }
    : { step: 'failed', error: new Error('Something went wrong') }
}

const transitions: Transitions = {
  idle: { confirmed: build },
  failed: { confirmed: build },
  building: { built: sign, buildFailed: fail, factorDemanded: () => ({ step: 'awaitingFactor' }) },
  awaitingFactor: { built: sign, buildFailed: fail, confirmed: build },
  signing: {
    signed: ({ group, hash }, { signature = '' }) => ({
      step: 'submitting',
      submission: {
        userOperationGroupId: group.userOperationGroupId,
        signatures: { [hash]: add0x(signature) },
      },
    }),
    signingFailed: fail,
  },
  submitting: {
    accepted: (_, { transaction }) => ({ step: 'accepted', transaction }),
    refused: fail,
    unanswered: ({ submission }, { error }) => ({ step: 'unanswered', submission, error }),
  },
  unanswered: { confirmed: ({ submission }) => ({ step: 'submitting', submission }) },
}

/** What an event makes of an operation. One that does not fit the step changes nothing. */
export function next(operation: Operation, event: OperationEvent): Operation {
  const transition = transitions[operation.step]?.[event.type] as
    ((operation: Operation, event: OperationEvent) => Operation) | undefined
  return transition ? transition(operation, event) : operation
}
