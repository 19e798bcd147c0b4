import type { PublicKey } from '@solana/web3.js'
import { useEffect, useEffectEvent, useState } from 'react'
import type { Solana } from '@/platform/solana'
import { useLogger } from '@/services/log/logger'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { useWhenInFront } from '@/services/navigation/useWhenInFront'
import { listenToPhantom } from './listenToPhantom'
import {
  createPhantomClient,
  NO_REASON,
  type PhantomReply,
  type PhantomTransaction,
  type TransactionBuilder,
} from './phantomClient'

/** A screen's connection to the Phantom app. */
export interface PhantomConnection {
  /** The connected account; its Base58 text is the wallet's address. */
  phantomWalletPublicKey: PublicKey | null
  connect: () => Promise<void>
  disconnect: () => Promise<void>
  /** Rejects, and opens nothing, without a connection and when the builder gives no transaction. */
  signAndSendTransaction: (build: TransactionBuilder) => Promise<void>
  /** Absent until the library has come, which it has once there is a public key. */
  connection?: Solana['connection']
  /** Why Phantom refused; set only when the screen asked for its errors. */
  onPhantomError: string | false
  /** What Phantom has sent. */
  onPhantomTranxSuccess: PhantomTransaction | false
  clearPhantomError: () => void
  sharedSecret?: Uint8Array
}

/**
 * Connects the Phantom app, and has it sign and send payments. With `returnErrors` the screen tells of failures
 * itself, by `onPhantomError`; otherwise they show in the message sheet.
 */
export function usePhantomButton(returnErrors = false): { phantomConnectionProps: PhantomConnection } {
  const { logger } = useLogger()
  const [line] = useState(createPhantomClient)
  const [connection, setConnection] = useState<Solana['connection']>()
  const [phantomWalletPublicKey, setPublicKey] = useState<PublicKey | null>(null)
  const [onPhantomError, setError] = useState<string | false>(false)
  const [onPhantomTranxSuccess, setSuccess] = useState<PhantomTransaction | false>(false)
  const showModalWithMessage = useBottomSheetModal.use.showModalWithMessage()
  const whenInFront = useWhenInFront()

  function tell(message: string) {
    if (returnErrors) return setError(message)
    logger.error('Phantom Error', { message })
    whenInFront(() => showModalWithMessage({ type: 'error', message: 'Error', subMessage: message }))
  }

  function take(reply: PhantomReply) {
    if (reply.type === 'refused') return tell(reply.message)
    if (reply.type === 'connected') {
      logger.info(`connected to ${reply.publicKey.toBase58()}`)
      return setPublicKey(reply.publicKey)
    }
    if (reply.type === 'disconnected') {
      logger.warn('disconnected')
      return setPublicKey(null)
    }
    logger.info('transaction submitted: ', reply.transaction)
    setSuccess(reply.transaction)
  }

  const onReply = useEffectEvent(take)
  const onUnreadable = useEffectEvent(() => tell(NO_REASON))
  useEffect(
    () => listenToPhantom(line, { onReply: reply => onReply(reply), onUnreadable: () => onUnreadable() }),
    [line],
  )

  useEffect(() => {
    // Without a network the press of the button tries again, and tells.
    line.ready().then(
      ({ solana }) => setConnection(solana.connection),
      () => {},
    )
  }, [line])

  async function connect() {
    logger.info('Phantom Started')
    try {
      await line.connect()
    } catch (error) {
      tell((error as Error).message || NO_REASON)
    }
  }

  async function disconnect() {
    await line.disconnect()
    logger.warn('Phantom Disconnected')
  }

  async function signAndSendTransaction(build: TransactionBuilder) {
    logger.info('Sending transaction...')
    await line.signAndSendTransaction(build)
  }

  return {
    phantomConnectionProps: {
      phantomWalletPublicKey,
      connect,
      disconnect,
      signAndSendTransaction,
      connection,
      onPhantomError,
      onPhantomTranxSuccess,
      clearPhantomError: () => setError(false),
      sharedSecret: line.sharedSecret(),
    },
  }
}
