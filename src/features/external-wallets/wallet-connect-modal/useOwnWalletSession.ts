import { useEffect, useId } from 'react'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { onApproved } from './connection/connection'
import { ClientCtrl, WcConnectionCtrl } from './controllers/connectionCtrls'
import { createController } from './controllers/createController'
import { ModalCtrl } from './controllers/ModalCtrl'
import { endSession } from './endSession'
import { clearPaymentIfSettled } from './pendingPayment'
import { useWalletConnectModal, type WalletConnection } from './useWalletConnectModal'

/** Of the screens that act on a connected wallet: the last one in front, and the one that the session was made for. */
const screens = createController<{ last?: string; owner?: string }>({})
onApproved(() => screens.set({ owner: screens.state.last }))

/**
 * For a screen that acts by itself as soon as a wallet is connected. It keeps a code ready as long as it is there, also
 * after a session has ended. It hears only of a wallet that was connected for it, also while the customer is at a screen
 * that needs none; this session ends with the screen. Any other one, as from another day, is ended as soon as this
 * screen is in front.
 */
export function useOwnWalletSession(): WalletConnection {
  const connection = useWalletConnectModal()
  const { initialized, sessionTopic } = ClientCtrl.useSnapshot()
  const { pairingEnabled } = WcConnectionCtrl.useSnapshot()
  const screen = useId()
  const { last, owner } = screens.useSnapshot()

  const { isConnected } = connection
  const isOwn = isConnected && owner === screen
  const isOver = isConnected && !isOwn && last === screen
  const isIdle = initialized && !sessionTopic && !pairingEnabled

  useOnFocus(() => {
    // Another screen may have left the modal at a view of its own.
    if (screens.state.last !== screen) void ModalCtrl.open()
    screens.set({ last: screen })
    // The payment of another one may still hold up the session.
    if (screens.state.owner !== screen) void clearPaymentIfSettled()
  })
  useEffect(() => {
    if (isIdle) void ModalCtrl.open()
  }, [isIdle])
  useEffect(() => {
    if (isOver) endSession()
  }, [isOver])
  useEffect(
    () => () => {
      if (screens.state.owner === screen) endSession()
    },
    [screen],
  )

  return isOwn ? connection : { ...connection, isConnected: false, address: undefined }
}
