import { useEffect, useState } from 'react'
import { ClientCtrl, WcConnectionCtrl } from './controllers/connectionCtrls'
import { ModalCtrl } from './controllers/ModalCtrl'
import { useIsAnswerDue } from './paymentRequest'
import { useWalletConnectModal, type WalletConnection } from './useWalletConnectModal'

/**
 * For a screen that acts by itself as soon as a wallet is connected. It keeps a code ready as long as it is there, also
 * after a session has ended. A session that was there before, or that is left from another day, is ended and never
 * reported: the customer has not asked for it here. One whose wallet is being asked to pay is ended after its answer.
 */
export function useOwnWalletSession(): WalletConnection {
  const connection = useWalletConnectModal()
  const { initialized, sessionTopic, isRestored } = ClientCtrl.useRecord()
  const { pairingEnabled } = WcConnectionCtrl.useRecord()
  const isAnswerDue = useIsAnswerDue()
  const [earlierTopic] = useState(sessionTopic)

  const { isConnected, provider } = connection
  const isOwn = isConnected && !isRestored && sessionTopic !== earlierTopic
  const isOver = isConnected && !isOwn && !isAnswerDue
  const isIdle = initialized && !sessionTopic && !pairingEnabled

  useEffect(() => void ModalCtrl.open(), [])
  useEffect(() => {
    if (isIdle) void ModalCtrl.open()
  }, [isIdle])
  useEffect(() => {
    // Without a network the wallet learns of it later; here it counts as ended.
    if (isOver) provider?.disconnect().catch(() => {})
  }, [isOver, provider])

  return isOwn ? connection : { ...connection, isConnected: false, address: undefined }
}
