import { beforeEach, expect, test, vi } from 'vitest'
import { createWalletOperation } from '@/features/wallet/signing/createWalletOperation'
import { createPrefetchedBuild } from './prefetchedBuild'

const MINUTE = 60_000
const group = (id: string) => ({ userOperationGroupId: id, hashesToSign: [`0x${id}`] })
const error = new Error('no')

let isInFront = true
let operationKey = 0

beforeEach(() => {
  vi.useFakeTimers({ now: 0 })
  isInFront = true
  operationKey += 1
})

/** One visit to a review, with a real wallet operation. Only signing and submitting are faked. */
function visit(key = String(operationKey)) {
  const sign = vi.fn(async (_hash: string): Promise<string | undefined> => 'signature')
  const submit = vi.fn(async () => ({ id: 'sent' }))
  const [send, onRefused, closeCodePage, onFailed, onAccepted] = Array.from({ length: 5 }, () => vi.fn())
  const operation = createWalletOperation({ sign, submit })
  operation.listen({ onAccepted: onAccepted!, onFailed: onFailed! })
  const build = createPrefetchedBuild({
    operationKey: key,
    operation: operation.buildHandlers,
    isInFront: () => isInFront,
    onRefused: onRefused!,
    closeCodePage: closeCodePage!,
  })
  build.begin(send!)
  return {
    ...build.handlers,
    submit,
    send: send!,
    onRefused,
    closeCodePage,
    onFailed,
    onAccepted,
    async press() {
      operation.confirm(() => build.confirm(send!))
      await vi.advanceTimersByTimeAsync(0)
    },
    settle: () => vi.advanceTimersByTimeAsync(0),
    signed: () => sign.mock.calls.map(([hash]) => hash),
  }
}

test('a press before the response arrives waits for it, and sends no second request', async () => {
  const review = visit()
  await review.press()
  expect(review.signed()).toEqual([])
  review.onSuccessHandler(group('a'))
  await review.settle()
  expect(review.onAccepted).toHaveBeenCalledOnce()
  expect([review.signed(), review.send.mock.calls.length]).toEqual([['a'], 1])
})

test('the next visit to the same review reuses the response, until the customer has confirmed it', async () => {
  visit().onSuccessHandler(group('a'))
  expect(visit('another').send).toHaveBeenCalledOnce()
  const second = visit()
  expect(second.send).not.toHaveBeenCalled()
  await second.press()
  expect(second.signed()).toEqual(['a'])
  expect(visit().send).toHaveBeenCalledOnce()
})

test.each([
  ['it is too old', 5 * MINUTE],
  ['the clock was set back', -60 * MINUTE],
])('a second press signs the same build again, unless %s', async (_, later) => {
  const review = visit()
  review.onSuccessHandler(group('a'))
  review.submit.mockRejectedValue({ status: 400, message: 'Refused' })
  await review.press()
  await review.press()
  expect([review.signed(), review.send.mock.calls.length]).toEqual([['a', 'a'], 1])
  vi.setSystemTime(later)
  await review.press()
  expect(review.send).toHaveBeenCalledTimes(2)
})

test('a failed request shows one error, and the next press sends it again', async () => {
  const review = visit()
  review.onErrorHandler(error)
  expect(review.onRefused).toHaveBeenCalledExactlyOnceWith(error)
  await review.press()
  expect(review.send).toHaveBeenCalledTimes(2)
  review.onErrorHandler(error)
  await review.settle()
  expect(review.onFailed).toHaveBeenCalledExactlyOnceWith({ failed: 'build', error, isUncertain: false })
  expect(review.onRefused).toHaveBeenCalledOnce()
})

test('asks for a second factor only while the customer is on the review, and closes its page', async () => {
  const review = visit()
  review.onSecondFactorDemanded('code 1')
  review.onSecondFactorGiven()
  review.onSuccessHandler(group('a'))
  expect(review.closeCodePage).toHaveBeenCalledExactlyOnceWith('code 1')
  await review.press()
  expect(review.signed()).toEqual(['a'])

  const left = visit('left')
  isInFront = false
  expect(left.onSecondFactorDemanded('code 2')).toBe(false)
})

test('a customer who entered no second factor or a wrong one can confirm again', async () => {
  const review = visit()
  review.onSecondFactorDemanded('code 1')
  await review.press()
  expect(review.send).toHaveBeenCalledTimes(2)

  review.onSecondFactorDemanded('code 2')
  review.onSecondFactorGiven()
  review.onTwoFactorAuthErrorHandler(error)
  await review.settle()
  expect(review.onFailed).toHaveBeenLastCalledWith(expect.objectContaining({ failed: 'factor' }))
  review.onSecondFactorGiven()
  review.onSuccessHandler(group('b'))
  await review.settle()
  expect(review.signed()).toEqual(['b'])
})

test('a press while the second factor is checked waits for the result', async () => {
  const review = visit()
  review.onSecondFactorDemanded('code 1')
  review.onSecondFactorGiven()
  await review.press()
  expect(review.send).toHaveBeenCalledOnce()
  review.onTwoFactorAuthErrorHandler(error)
  await review.settle()
  await review.press()
  expect(review.send).toHaveBeenCalledTimes(2)
})
