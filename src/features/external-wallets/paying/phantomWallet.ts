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

/**
 * A connection to Phantom for one payment. Refusals arrive unencrypted, so another app can send one while the customer
 * is paying. Phantom's own response can therefore still follow a refusal.
 */
export function createPhantomWallet({ onConnected, onNotConnected }: Listener) {
  const client = createPhantomClient()
  let key: PublicKey | undefined
  /** Set from the first payment request on. */
  let reportOutcome: ((outcome: Outcome) => void) | undefined
  /** The same link can arrive twice. */
  const reportedTxIds = new Set<string>()

  function reportPaid(txId: string) {
    if (reportedTxIds.has(txId)) return
    reportedTxIds.add(txId)
    reportOutcome?.({ type: 'paid', txId })
  }

  function handleReply(reply: PhantomReply) {
    if (reply.type === 'connected') {
      key = reply.publicKey
      onConnected(key.toBase58())
    }
    if (reply.type === 'sent') reportPaid(reply.transaction.signature)
    if (reply.type !== 'refused') return
    if (reportOutcome) reportOutcome({ type: 'refused', text: reply.message })
    else onNotConnected(reply.message)
  }

  const stop = listenToPhantom(client, {
    onReply: handleReply,
    onUnreadable: () => (reportOutcome ? reportOutcome({ type: 'noResponse' }) : onNotConnected(NO_REASON)),
  })

  return {
    ready: client.ready,
    connect: client.connect,

    async prepare(transfer: CompleteTransfer) {
      const [{ solana }, evm] = await Promise.all([client.ready(), loadEvm()])
      if (!key) throw new Error('Phantom wallet not connected')
      return createPhantomTransferTransaction(solana, evm, key, transfer)
    },

    /** Can report several outcomes. Only "paid" is certain, and it can follow any other one. */
    async pay(
      transaction: Awaited<ReturnType<typeof createPhantomTransferTransaction>>,
      report: (outcome: Outcome) => void,
    ) {
      reportOutcome = report
      try {
        await client.signAndSendTransaction(async () => transaction)
      } catch (error) {
        report({ type: 'notSent', text: (error as Error).message })
      }
    },

    /**
     * Call it when the connection is no longer needed. After a payment request it goes on listening until the app
     * restarts, because a late response tells that money was sent.
     */
    leave() {
      if (!reportOutcome) stop()
    },
  }
}
