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
  const line = createPhantomClient()
  let key: PublicKey | undefined
  let answer: ((outcome: Outcome) => void) | undefined
  let isLeft = false

  function finish(outcome: Outcome) {
    answer?.(outcome)
    answer = undefined
    if (isLeft) stop()
  }

  function take(reply: PhantomReply) {
    if (reply.type === 'connected') {
      key = reply.publicKey
      onConnected(key.toBase58())
    }
    if (reply.type === 'sent') finish({ type: 'paid', txId: reply.transaction.signature })
    if (reply.type !== 'refused') return
    if (answer) finish({ type: 'refused', text: reply.message })
    else onNotConnected(reply.message)
  }

  const stop = listenToPhantom(line, {
    onReply: take,
    onUnreadable: () => (answer ? finish({ type: 'unanswered' }) : onNotConnected(NO_REASON)),
  })

  return {
    ready: line.ready,
    connect: line.connect,

    async prepare(transfer: CompleteTransfer) {
      const [{ solana }, evm] = await Promise.all([line.ready(), loadEvm()])
      if (!key) throw new Error('Phantom wallet not connected')
      return createPhantomTransferTransaction(solana, evm, key, transfer)
    },

    pay: (transaction: Awaited<ReturnType<typeof createPhantomTransferTransaction>>) =>
      new Promise<Outcome>(resolve => {
        answer = resolve
        line
          .signAndSendTransaction(async () => transaction)
          .catch((error: Error) => finish({ type: 'notAsked', text: error.message }))
      }),

    /**
     * Call it when the connection is no longer needed. If a payment request is in flight, its response is still read,
     * because it tells whether money was sent.
     */
    leave() {
      isLeft = true
      if (!answer) stop()
    },
  }
}
