import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { SignedUserOperations, UserOperationGroup } from '@/features/customer/wallet/walletModel'
import { add0x } from './hex'

/**
 * One operation that moves value out of the wallet: the backend builds it, the device signs its hash, the
 * backend executes it.
 *
 *     idle ─► building ─────────────────► signing ─► submitting ─► accepted
 *                │                           ▲          │  ▲
 *                ▼                           │          ▼  │
 *            awaitingFactor ◄─► confirming ──┘        unanswered
 *
 * What was certainly not done ends in `failed`, from where the customer starts anew. An operation whose
 * submission got no answer may have been executed: from then on it is only ever sent again as it was, also
 * when that is refused, for the refusal says nothing about the first time.
 */
export type Operation =
  | { step: 'idle' }
  | { step: 'building' }
  /** The customer is asked for a second factor and may leave without one. `error` tells why the last one failed. */
  | { step: 'awaitingFactor'; screenId: string; error?: unknown; isClosed?: true }
  /** The build is asked for again, with the factor. */
  | { step: 'confirming'; screenId: string; isClosed?: true }
  | { step: 'signing'; group: UserOperationGroup; hash: string }
  | { step: 'submitting'; submission: SignedUserOperations; isRepeated: boolean }
  | { step: 'unanswered'; submission: SignedUserOperations; error: unknown }
  | { step: 'accepted'; transaction: TransactionGroup }
  | { step: 'failed'; failed: Exclude<FallibleStep, 'factor'>; error: unknown }

export type OperationStep = Operation['step']

/** What can go wrong, in its order. */
export type FallibleStep = 'build' | 'factor' | 'signing' | 'submission'

export type OperationEvent =
  | { type: 'confirmed' }
  | { type: 'factorDemanded'; screenId: string }
  | { type: 'factorGiven' }
  | { type: 'factorRefused'; error: unknown }
  /** The customer goes back, and waits no longer. */
  | { type: 'left' }
  /** Something else has closed the screen, a link perhaps. What was confirmed goes on. */
  | { type: 'closed' }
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
/** Nothing is signed yet. Nobody waits for it any more: an answer that still comes must neither pay nor speak. */
const end = (): Operation => ({ step: 'idle' })
const fail =
  (failed: Exclude<FallibleStep, 'factor'>) =>
  (_: Operation, { error }: { error: unknown }): Operation => ({ step: 'failed', failed, error })

/** Only the first hash is signed. */
function sign(operation: Operation, { group }: { group: UserOperationGroup }): Operation {
  const hash = group?.hashesToSign?.[0]
  return hash
    ? { step: 'signing', group, hash }
    : fail('build')(operation, { error: new Error('Something went wrong') })
}

const transitions: Transitions = {
  idle: { confirmed: build },
  failed: { confirmed: build },
  building: {
    built: sign,
    buildFailed: fail('build'),
    factorDemanded: (_, { screenId }) => ({ step: 'awaitingFactor', screenId }),
    left: end,
  },
  awaitingFactor: {
    factorGiven: ({ screenId }) => ({ step: 'confirming', screenId }),
    // Asking for a new mail can find that no factor is needed any more. Who has left the review awaits no such answer.
    built: (operation, event) => (operation.isClosed ? end() : sign(operation, event)),
    confirmed: build,
    left: end,
    // The page that asks for the factor can open after that: it has waited for the PIN together with the link.
    closed: ({ screenId }) => ({ step: 'awaitingFactor', screenId, isClosed: true }),
  },
  confirming: {
    built: sign,
    // The page that asks for the factor has closed with the review: nobody can give another one.
    factorRefused: (operation, { error }) =>
      operation.isClosed
        ? fail('build')(operation, { error })
        : { step: 'awaitingFactor', screenId: operation.screenId, error },
    left: end,
    closed: ({ screenId }) => ({ step: 'confirming', screenId, isClosed: true }),
  },
  signing: {
    signed: ({ group, hash }, { signature = '' }) => ({
      step: 'submitting',
      submission: {
        userOperationGroupId: group.userOperationGroupId,
        signatures: { [hash]: add0x(signature) },
      },
      isRepeated: false,
    }),
    signingFailed: fail('signing'),
  },
  submitting: {
    accepted: (_, { transaction }) => ({ step: 'accepted', transaction }),
    refused: (operation, { error }) =>
      operation.isRepeated
        ? { step: 'unanswered', submission: operation.submission, error }
        : fail('submission')(operation, { error }),
    unanswered: ({ submission }, { error }) => ({ step: 'unanswered', submission, error }),
  },
  unanswered: {
    confirmed: ({ submission }) => ({ step: 'submitting', submission, isRepeated: true }),
  },
}

/** What an event makes of an operation. One that does not fit the step changes nothing. */
export function operationReducer(operation: Operation, event: OperationEvent): Operation {
  const transition = transitions[operation.step]?.[event.type] as
    ((operation: Operation, event: OperationEvent) => Operation) | undefined
  return transition ? transition(operation, event) : operation
}

const BUSY: OperationStep[] = ['building', 'confirming', 'signing', 'submitting']

export const isBusy = ({ step }: Operation) => BUSY.includes(step)

/** Nobody knows whether it was executed: a submission got no answer, and none came since. */
export const isUncertain = (operation: Operation) =>
  operation.step === 'unanswered' || (operation.step === 'submitting' && operation.isRepeated)
