import { describe, expect, test, vi } from 'vitest'
import { createWalletOperation } from './createWalletOperation'
import { operationReducer, type Operation, type OperationEvent } from './operationMachine'

const group = { userOperationGroupId: 'g-1', hashesToSign: ['0xab', '0xcd'] }
const submission = { userOperationGroupId: 'g-1', signatures: { '0xab': '0x51' } }
const error = new Error('no')
const transaction = { id: 't-1' }

const screenId = 'request 1'

/** Every state of an operation. A step stands here several times if it continues in different ways. */
const operations = {
  idle: { step: 'idle' },
  building: { step: 'building' },
  awaitingFactor: { step: 'awaitingFactor', screenId },
  refusedFactor: { step: 'awaitingFactor', screenId, error },
  closedReview: { step: 'awaitingFactor', screenId, isClosed: true },
  confirming: { step: 'confirming', screenId },
  closedConfirming: { step: 'confirming', screenId, isClosed: true },
  signing: { step: 'signing', group, hash: '0xab' },
  submitting: { step: 'submitting', submission, isRepeated: false },
  repeating: { step: 'submitting', submission, isRepeated: true },
  unanswered: { step: 'unanswered', submission, error },
  accepted: { step: 'accepted', transaction },
  failedBuild: { step: 'failed', failed: 'build', error },
  failedSigning: { step: 'failed', failed: 'signing', error },
  failedSubmission: { step: 'failed', failed: 'submission', error },
} satisfies Record<string, Operation>

const events: Record<string, OperationEvent> = {
  confirmed: { type: 'confirmed' },
  factorDemanded: { type: 'factorDemanded', screenId },
  factorGiven: { type: 'factorGiven' },
  factorRefused: { type: 'factorRefused', error },
  built: { type: 'built', group },
  buildFailed: { type: 'buildFailed', error },
  signed: { type: 'signed', signature: '51' },
  signingFailed: { type: 'signingFailed', error },
  accepted: { type: 'accepted', transaction },
  refused: { type: 'refused', error },
  unanswered: { type: 'unanswered', error },
  left: { type: 'left' },
  closed: { type: 'closed' },
}

/** Every transition. Any other pair of state and event leaves the operation as it is. */
const changes: Record<string, keyof typeof operations> = {
  'idle confirmed': 'building',
  'building factorDemanded': 'awaitingFactor',
  'building built': 'signing',
  'building buildFailed': 'failedBuild',
  'building left': 'idle',
  'awaitingFactor factorGiven': 'confirming',
  'awaitingFactor built': 'signing',
  'awaitingFactor confirmed': 'building',
  'awaitingFactor left': 'idle',
  'awaitingFactor closed': 'closedReview',
  'refusedFactor factorGiven': 'confirming',
  'refusedFactor built': 'signing',
  'refusedFactor confirmed': 'building',
  'refusedFactor left': 'idle',
  'refusedFactor closed': 'closedReview',
  'closedReview factorGiven': 'confirming',
  'closedReview built': 'idle',
  'closedReview confirmed': 'building',
  'closedReview left': 'idle',
  'closedReview closed': 'closedReview',
  'confirming built': 'signing',
  'confirming factorRefused': 'refusedFactor',
  'confirming left': 'idle',
  'confirming closed': 'closedConfirming',
  'closedConfirming built': 'signing',
  'closedConfirming factorRefused': 'failedBuild',
  'closedConfirming left': 'idle',
  'closedConfirming closed': 'closedConfirming',
  'signing signed': 'submitting',
  'signing signingFailed': 'failedSigning',
  'submitting accepted': 'accepted',
  'submitting refused': 'failedSubmission',
  'submitting unanswered': 'unanswered',
  'unanswered confirmed': 'repeating',
  'repeating accepted': 'accepted',
  'repeating refused': 'unanswered',
  'repeating unanswered': 'unanswered',
  'failedBuild confirmed': 'building',
  'failedSigning confirmed': 'building',
  'failedSubmission confirmed': 'building',
}

test('the transitions of an operation', () => {
  for (const [name, operation] of Object.entries(operations)) {
    for (const [type, event] of Object.entries(events)) {
      const after = operationReducer(operation, event)
      const expected = changes[`${name} ${type}`]
      if (expected) expect(after, `${name} ${type}`).toEqual(operations[expected])
      else expect(after, `${name} ${type}`).toBe(operation)
    }
  }
})

test('a submission without a response never leads to another build', () => {
  const reached = new Set<Operation>([operations.unanswered])
  for (const operation of reached) {
    for (const event of Object.values(events)) {
      const after = operationReducer(operation, event)
      const known = [...reached].some(other => JSON.stringify(other) === JSON.stringify(after))
      if (!known) reached.add(after)
    }
  }
  expect([...reached].map(({ step }) => step)).toEqual(['unanswered', 'submitting', 'accepted'])
})

test('a group without a hash is a failed build', () => {
  const event: OperationEvent = { type: 'built', group: { userOperationGroupId: 'g-1', hashesToSign: [] } }
  expect(operationReducer(operations.building, event)).toMatchObject({ step: 'failed', failed: 'build' })
})

describe('a payment', () => {
  function start(submit: () => Promise<typeof transaction>, signature: string | undefined = '51') {
    const services = { sign: vi.fn(async () => signature), submit: vi.fn(submit) }
    const handlers = { onAccepted: vi.fn(), onFailed: vi.fn() }
    const operation = createWalletOperation(services)
    operation.listen(handlers)
    const build = vi.fn(() => operation.buildHandlers.onSuccessHandler(group))
    return { ...services, ...handlers, operation, build, press: () => operation.confirm(build) }
  }

  test('pressed twice is built, signed and submitted once', async () => {
    const { press, build, sign, submit, onAccepted } = start(async () => transaction)
    press()
    press()
    await vi.waitFor(() => expect(onAccepted).toHaveBeenCalledExactlyOnceWith(transaction))
    press()
    expect(build).toHaveBeenCalledOnce()
    expect(sign).toHaveBeenCalledExactlyOnceWith('ab')
    expect(submit).toHaveBeenCalledExactlyOnceWith(submission)
  })

  test('that is cancelled while it is built does not pay, shows no error and asks for no factor', async () => {
    const { press, build, operation, sign, onFailed } = start(async () => transaction)
    const late = operation.buildHandlers
    build.mockReturnValue(undefined as never)
    press()
    expect(operation.leave()).toBe(true)
    expect(late.onSecondFactorDemanded(screenId)).toBe(false)
    expect(late.onTwoFactorAuthErrorHandler(error)).toBe(false)
    late.onErrorHandler(error)
    late.onSuccessHandler(group)
    await Promise.resolve()
    expect([sign.mock.calls.length, onFailed.mock.calls.length]).toEqual([0, 0])

    press()
    late.onSuccessHandler(group)
    expect(operation.leave()).toBe(false)
    await vi.waitFor(() => expect(sign).toHaveBeenCalledOnce())
  })

  test('that cannot be signed fails, and nothing is sent', async () => {
    const { press, sign, submit, onFailed } = start(async () => transaction)
    sign.mockRejectedValueOnce(error)
    press()
    await vi.waitFor(() =>
      expect(onFailed).toHaveBeenCalledExactlyOnceWith({
        failed: 'signing',
        error: { cause: error },
        isUncertain: false,
      }),
    )
    expect(submit).not.toHaveBeenCalled()
  })

  test('refused by the server is built again', async () => {
    const refusal = { reqData: {}, statusCode: 400, message: 'Too much' }
    const submit = vi.fn().mockRejectedValueOnce(refusal).mockResolvedValue(transaction)
    const { press, build, onAccepted, onFailed } = start(submit)
    press()
    await vi.waitFor(() => expect(onFailed).toHaveBeenCalledOnce())
    press()
    await vi.waitFor(() => expect(onAccepted).toHaveBeenCalledOnce())
    expect(build).toHaveBeenCalledTimes(2)
  })
})
