import { useEffect, useState } from 'react'
import { closeCodePage } from '@/features/auth/secondFactor/closeCodePage'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { SignedUserOperations } from '@/features/customer/wallet/walletModel'
import type { ApiError } from '@/services/api/apiError'
import { postUserOperationsSign } from '../walletApi'
import { createWalletOperation, type OperationFailure } from './createWalletOperation'
import { isBusy, isUncertain, type Operation, type OperationStep } from './operationMachine'
import { handleRawSign } from './rawSign'
import { useFailureMessage } from './useFailureMessage'

export interface OperationHandlers {
  /** Runs at every new step, for a progress sheet. */
  onStep?: (step: OperationStep) => unknown
  onAccepted: (transaction: TransactionGroup) => unknown
  /** Receives the text for the customer with the error. Once the screen is gone, the customer is told without it. */
  onFailed: (failure: OperationFailure) => unknown
}

const signHere = (message: string) => handleRawSign({ message })

/** An answer without the transaction tells as little as none. */
const submit = async (body: SignedUserOperations) =>
  (await postUserOperationsSign(body)) ?? Promise.reject({ reqData: {} } satisfies ApiError)

const notYet = new Error('Your last payment is still on its way. Wait for it before you pay again')

/** The operation that runs, also when its screen is gone. */
let running: object | undefined

/**
 * The one way to move value out of the wallet. A screen brings its own build request:
 *
 *     const { confirm, buildHandlers, isBusy, isUncertain } = useWalletOperation({ onStep, onAccepted, onFailed })
 *     const { buildMagicWalletTransfer } = useMagicWalletBuildTransferApi(buildHandlers)
 *     const onPress = () => confirm(() => buildMagicWalletTransfer(body))
 *
 * Nothing is paid twice: see `operation.ts`. While `isUncertain` the money may have gone. As long as the screen is
 * open a press repeats the same operation; its way out leads to where the customer sees what became of it.
 *
 * Only the customer's way back, by `leave`, gives up what is still built. A screen that closes otherwise cancels
 * nothing, and the customer hears what became of it. Until then no other payment is built: whoever does not see the first
 * one any more would make it again.
 */
export function useWalletOperation(handlers: OperationHandlers, sign = signHere) {
  const tell = useFailureMessage(handlers.onFailed)
  const [current, setCurrent] = useState<Operation>({ step: 'idle' })
  const [operation] = useState(() => createWalletOperation({ sign, submit }))

  useEffect(() => {
    operation.listen({
      onChange(changed, last) {
        if (isBusy(changed)) running ??= operation
        else if (running === operation) running = undefined
        if (changed.step === 'signing' && 'screenId' in last) closeCodePage(last.screenId)
        setCurrent(changed)
        if (changed.step !== last.step) handlers.onStep?.(changed.step)
      },
      onAccepted: handlers.onAccepted,
      onFailed(failure) {
        // No payment has failed yet: one is still asked for its factor, the other has not begun.
        const isOver = failure.failed !== 'factor' && failure.error !== notYet
        return isOver ? tell(failure) : handlers.onFailed(failure)
      },
    })
  })

  useEffect(() => () => void operation.close(), [operation])

  const { buildHandlers, leave } = operation

  function confirm(build: () => unknown) {
    const isHeldUp = running && running !== operation
    operation.confirm(isHeldUp ? () => buildHandlers.onErrorHandler(notYet) : build)
  }

  return { confirm, buildHandlers, leave, isBusy: isBusy(current), isUncertain: isUncertain(current) }
}
