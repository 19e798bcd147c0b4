import { describe, expect, test, vi } from 'vitest'
import { createWalletOperation } from './createWalletOperation'
import { next, type Operation, type OperationEvent } from './operation'

const group = { userOperationGroupId: 'g-1', hashesToSign: ['0xab', '0xcd'] }
const submission = { userOperationGroupId: 'g-1', signatures: { '0xab': '0x51' } }
const error = new Error('no')
const transaction = { id: 't-1' }

const steps: Record<Operation['step'], Operation> = {
  idle: { step: 'idle' },
  building: { step: 'building' },
  awaitingFactor: { step: 'awaitingFactor' },
  signing: { step: 'signing', group, hash: '0xab' },
  submitting: { step: 'submitting', submission },
  unanswered: { step: 'unanswered', submission, error },
  accepted: { step: 'accepted', transaction },
  failed: { step: 'failed', error },
}

const events: Record<string, OperationEvent> = {
  confirmed: { type: 'confirmed' },
  factorDemanded: { type: 'factorDemanded' },
  built: { type: 'built', group },
  buildFailed: { type: 'buildFailed', error },
  signed: { type: 'signed', signature: '51' },
  signingFailed: { type: 'signingFailed', error },
  accepted: { type: 'accepted', transaction },
  refused: { type: 'refused', error },
  unanswered: { type: 'unanswered', error },
}

/** Every change there is; any other pair of step and event leaves the operation as it is. */
const changes: Record<string, Operation['step']> = {
  'idle confirmed': 'building',
  'failed confirmed': 'building',
  'awaitingFactor confirmed': 'building',
  'building factorDemanded': 'awaitingFactor',
  'building built': 'signing',
  'awaitingFactor built': 'signing',
  'building buildFailed': 'failed',
  'awaitingFactor buildFailed': 'failed',
  'signing signed': 'submitting',
  'signing signingFailed': 'failed',
  'submitting accepted': 'accepted',
  'submitting refused': 'failed',
  'submitting unanswered': 'unanswered',
  'unanswered confirmed': 'submitting',
}

test('the transitions of an operation', () => {
  for (const [step, operation] of Object.entries(steps)) {
    for (const [type, event] of Object.entries(events)) {
      const after = next(operation, event)
      const expected = changes[`${step} ${type}`]
      if (expected) expect(after, `${step} ${type}`).toEqual(steps[expected])
      else expect(after, `${step} ${type}`).toBe(operation)
    }
  }
})

test('a group without a hash is a failed build', () => {
  const event: OperationEvent = { type: 'built', group: { userOperationGroupId: 'g-1', hashesToSign: [] } }
  expect(next(steps.building, event).step).toBe('failed')
})

describe('a payment', () => {
  function start(submit: () => Promise<typeof transaction>, signature: string | undefined = '51') {
    const services = { sign: vi.fn(async () => signature), submit: vi.fn(submit) }
    const handlers = { onAccepted: vi.fn(), onFailed: vi.fn() }
    const operation = createWalletOperation(services)
    operation.listen(handlers)
    const build = vi.fn(() => operation.buildHandlers.onSuccessHandler(group))
    return { ...services, ...handlers, build, press: () => operation.confirm(build) }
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

  test('whose submission got no answer is sent again as it was', async () => {
    const lost = { reqData: {}, message: undefined }
    const submit = vi.fn().mockRejectedValueOnce(lost).mockResolvedValue(transaction)
    const { press, build, onAccepted, onFailed } = start(submit)
    press()
    await vi.waitFor(() => expect(onFailed).toHaveBeenCalledOnce())
    expect(onFailed.mock.lastCall![0].message).toContain('nothing is done twice')
    press()
    await vi.waitFor(() => expect(onAccepted).toHaveBeenCalledOnce())
    expect(build).toHaveBeenCalledOnce()
    expect(submit.mock.calls).toEqual([[submission], [submission]])
  })

  test('that cannot be signed fails, and nothing is sent', async () => {
    const { press, sign, submit, onFailed } = start(async () => transaction)
    sign.mockRejectedValueOnce(error)
    press()
    await vi.waitFor(() => expect(onFailed).toHaveBeenCalledExactlyOnceWith({ cause: error }))
    expect(submit).not.toHaveBeenCalled()
  })

  test('refused by the server is built anew', async () => {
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
