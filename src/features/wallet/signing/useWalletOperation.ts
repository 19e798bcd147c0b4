import { useEffect, useState } from 'react'
import { postUserOperationsSign } from '../walletApi'
import { createWalletOperation, type OperationHandlers } from './createWalletOperation'
import type { OperationStep } from './operation'
import { handleRawSign } from './rawSign'

const BUSY: OperationStep[] = ['building', 'signing', 'submitting']

/**
 * The one way to move value out of the wallet. A screen brings its own build request:
 *
 *     const { confirm, buildHandlers, isBusy } = useWalletOperation({ onStep, onAccepted, onFailed })
 *     const { buildMagicWalletTransfer } = useMagicWalletBuildTransferApi(buildHandlers)
 *     const onPress = () => confirm(() => buildMagicWalletTransfer(body))
 *
 * Nothing is paid twice: see `operation.ts`.
 */
export function useWalletOperation(
  handlers: OperationHandlers,
  sign = (message: string) => handleRawSign({ message }),
) {
  const [step, setStep] = useState<OperationStep>('idle')
  const [operation] = useState(() => createWalletOperation({ sign, submit: postUserOperationsSign }))

  useEffect(() => {
    operation.listen({
      ...handlers,
      onStep: current => {
        setStep(current)
        handlers.onStep?.(current)
      },
    })
  })

  const { confirm, buildHandlers } = operation
  return { confirm, buildHandlers, isBusy: BUSY.includes(step) }
}
