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
  /** The connected account. Its Base58 string is the wallet's address. */
  phantomWalletPublicKey: PublicKey | null
  connect: () => Promise<void>
  disconnect: () => Promise<void>
  /** Rejects, and does not open Phantom, if no account is connected or the builder returns no transaction. */
  signAndSendTransaction: (build: TransactionBuilder) => Promise<void>
  /** Undefined until the Solana library is loaded. If there is a public key, it is loaded. */
  connection?: Solana['connection']
  /** Why Phantom refused. Only set with `returnErrors`. */
  onPhantomError: string | false
  /** The transaction that Phantom has sent. */
  onPhantomTranxSuccess: PhantomTransaction | false
  clearPhantomError: () => void
  sharedSecret?: Uint8Array
}

/**
 * Connects the Phantom app, and lets it sign and send payments. With `returnErrors` the screen itself shows failures,
 * from `onPhantomError`. Otherwise they show in the message sheet.
 */
export function usePhantomButton(returnErrors = false): { phantomConnectionProps: PhantomConnection } {
  const { logger } = useLogger()
  const [client] = useState(createPhantomClient)
  const [connection, setConnection] = useState<Solana['connection']>()
  const [phantomWalletPublicKey, setPublicKey] = useState<PublicKey | null>(null)
  const [onPhantomError, setError] = useState<string | false>(false)
  const [onPhantomTranxSuccess, setSuccess] = useState<PhantomTransaction | false>(false)
  const showModalWithMessage = useBottomSheetModal.use.showModalWithMessage()
  const whenInFront = useWhenInFront()

  function reportError(message: string) {
    if (returnErrors) return setError(message)
    logger.error('Phantom Error', { message })
    whenInFront(() => showModalWithMessage({ type: 'error', message: 'Error', subMessage: message }))
  }

  function handleReply(reply: PhantomReply) {
    if (reply.type === 'refused') return reportError(reply.message)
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

  const onReply = useEffectEvent(handleReply)
  useEffect(() => listenToPhantom(client, { onReply: reply => onReply(reply) }), [client])

  useEffect(() => {
    // Without a network this fails. A press of the button then tries again, and shows the error.
    client.ready().then(
      ({ solana }) => setConnection(solana.connection),
      () => {},
    )
  }, [client])

  async function connect() {
    logger.info('Phantom Started')
    try {
      await client.connect()
    } catch (error) {
      reportError((error as Error).message || NO_REASON)
    }
  }

  async function disconnect() {
    await client.disconnect()
    logger.warn('Phantom Disconnected')
  }

  async function signAndSendTransaction(build: TransactionBuilder) {
    logger.info('Sending transaction...')
    await client.signAndSendTransaction(build)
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
      sharedSecret: client.sharedSecret(),
    },
  }
}
