import { useEffect, useRef, useState } from 'react'
import { closeCodePage } from '@/features/auth/secondFactor/closeCodePage'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { SignedUserOperations } from '@/features/customer/wallet/walletModel'
import type { ApiError } from '@/services/api/apiError'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { postUserOperationsSign } from '../walletApi'
import { createWalletOperation, type OperationFailure } from './createWalletOperation'
import { isBusy, isUncertain, type Operation, type OperationStep } from './operation'
import { handleRawSign } from './rawSign'
import { uncertaintyText } from './uncertaintyText'

export interface OperationHandlers {
  /** Runs at every new step, for a progress sheet. */
  onStep?: (step: OperationStep) => unknown
  onAccepted: (transaction: TransactionGroup) => unknown
  /** Receives the text for the customer with the error. */
  onFailed: (failure: OperationFailure) => unknown
}

const signHere = (message: string) => handleRawSign({ message })

/** An answer without the transaction tells as little as none. */
const submit = async (body: SignedUserOperations) =>
  (await postUserOperationsSign(body)) ?? Promise.reject({ reqData: {} } satisfies ApiError)

const NOT_YET = 'Your last payment is still on its way. Wait for it before you pay again'

/** Read on any page, where the reason alone would not say what it is about. */
const FAILED = 'Your last payment failed, and no money has gone'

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
 * nothing, and its handlers hear what became of it. Until then no other payment is built: whoever does not see the first
 * one any more would make it again.
 */
export function useWalletOperation(handlers: OperationHandlers, sign = signHere) {
  const { isInUse } = useScreenMoves()
  const [current, setCurrent] = useState<Operation>({ step: 'idle' })
  const [operation] = useState(() => createWalletOperation({ sign, submit }))
  // The next review can stand on the same page.
  const isHere = useRef(true)

  /** What the customer reads in place of the reason. */
  function textOf({ failed, error, isUncertain }: OperationFailure) {
    if (isUncertain) return uncertaintyText(error, isHere.current && isInUse())
    return isHere.current || failed === 'factor' ? undefined : FAILED
  }

  useEffect(() => {
    operation.listen({
      onChange(changed, last) {
        if (isBusy(changed)) running ??= operation
        else if (running === operation) running = undefined
        if (changed.step === 'signing' && 'screenId' in last) closeCodePage(last.screenId)
        setCurrent(changed)
        handlers.onStep?.(changed.step)
      },
      onAccepted: handlers.onAccepted,
      onFailed(failure) {
        const message = textOf(failure)
        const error = message ? { ...(failure.error as ApiError), message } : failure.error
        return handlers.onFailed({ ...failure, error })
      },
    })
  })

  useEffect(() => {
    isHere.current = true
    return () => {
      isHere.current = false
      operation.close()
    }
  }, [operation])

  const { buildHandlers, leave } = operation

  function confirm(build: () => unknown) {
    const isHeldUp = running && running !== operation
    operation.confirm(isHeldUp ? () => buildHandlers.onErrorHandler(new Error(NOT_YET)) : build)
  }

  return { confirm, buildHandlers, leave, isBusy: isBusy(current), isUncertain: isUncertain(current) }
}
