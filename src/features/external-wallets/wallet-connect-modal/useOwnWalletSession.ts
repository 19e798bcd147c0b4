import { useEffect, useId } from 'react'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { onApproved } from './connection/connection'
import { ClientCtrl, WcConnectionCtrl } from './controllers/connectionCtrls'
import { createController } from './controllers/createController'
import { ModalCtrl } from './controllers/ModalCtrl'
import { endSession } from './endSession'
import { clearPaymentIfSettled } from './pendingPayment'
import { useWalletConnectModal, type WalletConnection } from './useWalletConnectModal'

/** Among the screens that use this hook: the one that was in front last, and the one that the session belongs to. */
const screens = createController<{ last?: string; owner?: string }>({})
onApproved(() => screens.set({ owner: screens.state.last }))

/**
 * For a screen that acts by itself as soon as a wallet is connected. While the screen is mounted, a pairing code is
 * kept ready, also after a session has ended. The screen gets only a wallet that was connected for it, even if the
 * customer is on a screen without this hook by then. This session ends when the screen unmounts. Any other session, for
 * example from an earlier run of the app, ends when the screen comes to the front.
 */
export function useOwnWalletSession(): WalletConnection {
  const connection = useWalletConnectModal()
  const { initialized, sessionTopic } = ClientCtrl.useSnapshot()
  const { pairingEnabled } = WcConnectionCtrl.useSnapshot()
  const screen = useId()
  const { last, owner } = screens.useSnapshot()

  const { isConnected } = connection
  const isOwn = isConnected && owner === screen
  const isStale = isConnected && !isOwn && last === screen
  const isIdle = initialized && !sessionTopic && !pairingEnabled

  useOnFocus(() => {
    // Another screen may have left the modal on another view.
    if (screens.state.last !== screen) void ModalCtrl.open()
    screens.set({ last: screen })
    // The payment of another screen may still keep that screen's session open.
    if (screens.state.owner !== screen) void clearPaymentIfSettled()
  })
  useEffect(() => {
    if (isIdle) void ModalCtrl.open()
  }, [isIdle])
  useEffect(() => {
    if (isStale) endSession()
  }, [isStale])
  useEffect(
    () => () => {
      if (screens.state.owner === screen) endSession()
    },
    [screen],
  )

  return isOwn ? connection : { ...connection, isConnected: false, address: undefined }
}
