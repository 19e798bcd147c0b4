// @vitest-environment node
import { Keypair, SystemProgram, Transaction } from '@solana/web3.js'
import { beforeAll, expect, test, vi } from 'vitest'
import { phantom } from '@/platform/phantom'
import * as payload from '@/platform/phantom/payload'
import { createTestPhantom } from '@/platform/phantom/testPhantom'
import { loadSolana } from '@/platform/solana'
import { useDeeplinkStore } from '@/services/links/deeplinkStore'
import type { Outcome } from './evmWallet'
import { createPhantomWallet } from './phantomWallet'

vi.mock('@/platform/phantom', () => ({ phantom: { open: vi.fn(async () => {}) } }))

const respond = createTestPhantom(payload)
const refusal = 'zorvi://onSignAndSendTransaction?errorCode=4001&errorMessage=No'

// On a busy machine, loading the library takes longer than `waitFor` waits.
beforeAll(loadSolana, 60_000)

const lastRequest = () => vi.mocked(phantom.open).mock.lastCall![0]

/** Returns once every wallet has read the link. */
async function arrive(link: string) {
  useDeeplinkStore.getState().setDeeplinkUrl(link)
  await vi.waitFor(() => expect(useDeeplinkStore.getState().deeplinkUrl).toBeNull())
  await new Promise(resolve => setTimeout(resolve))
}

/** Requests a payment from a new connection. */
async function startPaying() {
  const onNotConnected = vi.fn()
  const wallet = createPhantomWallet({ onConnected: () => {}, onNotConnected })
  await wallet.connect()
  await arrive(respond(lastRequest()))
  const payer = Keypair.generate().publicKey
  const transaction = new Transaction({
    feePayer: payer,
    recentBlockhash: payload.toBase58(new Uint8Array(32)),
  })
  transaction.add(SystemProgram.transfer({ fromPubkey: payer, toPubkey: payer, lamports: 1 }))
  const outcomes: Outcome['type'][] = []
  const pay = async () => {
    await wallet.pay(transaction, outcome => outcomes.push(outcome.type))
    return lastRequest()
  }
  return { wallet, outcomes, pay, request: await pay(), onNotConnected }
}

test('a payment counts after a refusal, which another app can have sent, and counts once', async () => {
  const { wallet, outcomes, pay, request } = await startPaying()
  await arrive(refusal)
  const reply = respond(request)
  await arrive(reply)
  await arrive(reply)
  expect(outcomes).toEqual(['refused', 'paid'])

  // The customer has tried again, left the review, and confirmed both requests.
  const secondRequest = await pay()
  wallet.leave()
  await arrive(refusal)
  await arrive(respond(secondRequest))
  expect(outcomes).toEqual(['refused', 'paid', 'refused', 'paid'])
})

test('each payment counts for its own order, also if the first is confirmed last', async () => {
  const first = await startPaying()
  await arrive(refusal)
  first.wallet.leave()
  const second = await startPaying()
  await arrive(respond(second.request))
  expect(second.outcomes).toEqual(['paid'])
  expect(first.outcomes).not.toContain('paid')

  await arrive(respond(first.request))
  expect(first.outcomes).toContain('paid')
  expect(second.outcomes.filter(outcome => outcome === 'paid')).toHaveLength(1)
  expect(first.onNotConnected).not.toHaveBeenCalled()
})
