import type { PublicKey } from '@solana/web3.js'
import { loadEvm } from '@/platform/evm'
import { listenToPhantom } from '../phantom/listenToPhantom'
import { createPhantomClient, NO_REASON, type PhantomReply } from '../phantom/phantomClient'
import type { Outcome } from './evmWallet'
import { createPhantomTransferTransaction } from './solanaTransfer'
import type { CompleteTransfer } from './transfer'

interface Listener {
  onConnected: (address: string) => void
  onNotConnected: (text: string) => void
}

/** A connection to Phantom for one payment. */
export function createPhantomWallet({ onConnected, onNotConnected }: Listener) {
  const client = createPhantomClient()
  let key: PublicKey | undefined
  let resolvePayment: ((outcome: Outcome) => void) | undefined
  let isLeft = false

  function finish(outcome: Outcome) {
    resolvePayment?.(outcome)
    resolvePayment = undefined
    if (isLeft) stop()
  }

  function handleReply(reply: PhantomReply) {
    if (reply.type === 'connected') {
      key = reply.publicKey
      onConnected(key.toBase58())
    }
    if (reply.type === 'sent') finish({ type: 'paid', txId: reply.transaction.signature })
    if (reply.type !== 'refused') return
    if (resolvePayment) finish({ type: 'refused', text: reply.message })
    else onNotConnected(reply.message)
  }

  const stop = listenToPhantom(client, {
    onReply: handleReply,
    onUnreadable: () => (resolvePayment ? finish({ type: 'noResponse' }) : onNotConnected(NO_REASON)),
  })

  return {
    ready: client.ready,
    connect: client.connect,

    async prepare(transfer: CompleteTransfer) {
      const [{ solana }, evm] = await Promise.all([client.ready(), loadEvm()])
      if (!key) throw new Error('Phantom wallet not connected')
      return createPhantomTransferTransaction(solana, evm, key, transfer)
    },

    pay: (transaction: Awaited<ReturnType<typeof createPhantomTransferTransaction>>) =>
      new Promise<Outcome>(resolve => {
        resolvePayment = resolve
        client
          .signAndSendTransaction(async () => transaction)
          .catch((error: Error) => finish({ type: 'notSent', text: error.message }))
      }),

    /**
     * Call it when the connection is no longer needed. If a payment request is in flight, its response is still read,
     * because it tells whether money was sent.
     */
    leave() {
      isLeft = true
      if (!resolvePayment) stop()
    },
  }
}
