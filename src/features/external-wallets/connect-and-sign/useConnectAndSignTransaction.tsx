import { useBottomSheetModal as useSheets } from '@gorhom/bottom-sheet'
import { isValidElement, useEffect, useEffectEvent, useRef } from 'react'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useBottomSheetModal, type MessageRequest } from '@/services/messageSheet/messageSheetStore'
import { reset } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import {
  initialSteps,
  stateOf,
  useConnetAndSignStore,
  withUpdates,
  type ConnectAndSignStep,
  type StepUpdate,
} from './connectAndSignStore'
import { ConnectAndSignSteps } from './ConnectAndSignSteps'

/** A payment that sets steps of its own with the same delay, after the reset, sets them second. */
const RESET_AFTER = 100

const showManualPayment = (order: TransactionGroup) =>
  reset(
    { name: ROUTES.Main },
    { name: ROUTES.TRANSACTION_DETAILS, params: order },
    { name: ROUTES.ManualSellTransferModal, params: { orderDetails: order, type: 'modal' } },
  )

/**
 * The sheet that shows how a payment from a linked wallet is connected and signed. Every change that the screen makes
 * to the steps shows it again while the screen is in front, except going back to the first ones:
 *
 *     const { connectAndSignModalProps: sheet } = useConnectAndSignTransaction()
 *     sheet.resetState()
 *     sheet.showModal({ onDismissAction: leave })
 *     sheet.setStepsList(sheet.updateItemsWithNewValues([{ index: 0, newValues: { isActive: false } }]))
 */
export function useConnectAndSignTransaction() {
  const { dismissAll } = useSheets()
  const showModalWithMessage = useBottomSheetModal.use.showModalWithMessage()
  const stepsList = useConnetAndSignStore.use.stepsList()
  const storeSteps = useConnetAndSignStore.use.setStepsList()
  const order = useRef<TransactionGroup | null>(null)
  /** What this screen has set last. The payment of another one may go on under it. */
  const ownSteps = useRef<ConnectAndSignStep[]>(undefined)

  function setStepsList(steps: ConnectAndSignStep[]) {
    ownSteps.current = steps
    storeSteps(steps)
  }

  function showModal({ onDismissAction }: { onDismissAction?: () => unknown } = {}) {
    const steps = useConnetAndSignStore.getState().stepsList
    const close = () => {
      dismissAll()
      const hasFailed = steps.some(step => stateOf(step) === 'error')
      if (hasFailed && order.current) showManualPayment(order.current)
    }
    showModalWithMessage({
      type: 'error',
      message: 'Error',
      subMessage: '',
      disableTimer: true,
      hideCloseButton: true,
      customChildren: <ConnectAndSignSteps steps={steps} onClose={close} />,
      onDismissAction,
    })
  }

  const { run, isInUse } = useScreenNavigation()
  const covered = useRef<MessageRequest>(undefined)

  // Above another screen the steps would stand still, since no change shows there.
  useOnFocus(() => {
    if (covered.current) showModal(covered.current)
    covered.current = undefined
    return () => {
      const { isVisibleWithContent: shown, resetIsVisibleWithContent } = useBottomSheetModal.getState()
      const isSteps =
        shown && isValidElement(shown.customChildren) && shown.customChildren.type === ConnectAndSignSteps
      if (!isSteps || isInUse()) return
      covered.current = shown
      resetIsVisibleWithContent()
    }
  })

  const showChange = useEffectEvent(() => run(() => showModal({ onDismissAction: () => {} })))

  useEffect(() => {
    if (stepsList === ownSteps.current && stepsList !== initialSteps) showChange()
  }, [stepsList])

  return {
    connectAndSignModalProps: {
      stepsList,
      setStepsList,
      showModal,
      /** Gives the changed steps, and stores nothing. */
      updateItemsWithNewValues: (updates: StepUpdate[]) =>
        withUpdates(useConnetAndSignStore.getState().stepsList, updates),
      resetState: () => void setTimeout(() => setStepsList(initialSteps), RESET_AFTER),
      /** Closing a failed sheet then leads to the page where this order is paid by hand. */
      setOnDissmissCustomAction(given: TransactionGroup | null) {
        order.current = given
      },
    },
  }
}
