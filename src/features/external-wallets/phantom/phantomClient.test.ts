// @vitest-environment node
import { Keypair, SystemProgram, Transaction } from '@solana/web3.js'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { phantom } from '@/platform/phantom'
import * as payload from '@/platform/phantom/payload'
import { createTestPhantom, TEST_ADDRESS, type PhantomDecision } from '@/platform/phantom/testPhantom'
import { replyMethodOf, createPhantomClient } from './phantomClient'

vi.mock('@/platform/phantom', () => ({ phantom: { open: vi.fn() } }))

const { decryptPayload, encryptPayload, toBase58 } = payload
const answer = createTestPhantom(payload)
const open = vi.mocked(phantom.open)

beforeEach(() => void open.mockReset())

/** Phantom's reply to the link that was opened last. */
const reply = (decision?: PhantomDecision) => answer(open.mock.lastCall![0], decision)

async function connected() {
  const line = createPhantomClient()
  await line.connect()
  return { line, connection: await line.read(reply()) }
}

const transfer = async () => {
  const payer = Keypair.generate().publicKey
  const transaction = new Transaction({ feePayer: payer, recentBlockhash: toBase58(new Uint8Array(32)) })
  return transaction.add(SystemProgram.transfer({ fromPubkey: payer, toPubkey: payer, lamports: 1 }))
}

describe('a line to Phantom', () => {
  test('connects, has a transaction sent and disconnects', async () => {
    const { line, connection } = await connected()
    expect(open.mock.lastCall![0]).toContain('&redirect_link=zorvi%3A%2F%2FZorviPhantomConnect')
    expect(connection).toMatchObject({ type: 'connected' })
    expect('publicKey' in connection && connection.publicKey.toBase58()).toBe(TEST_ADDRESS)

    await line.signAndSendTransaction(transfer)
    expect(await line.read(reply())).toMatchObject({
      type: 'sent',
      transaction: { signature: expect.any(String) },
    })
    await line.disconnect()
    expect(await line.read(reply())).toEqual({ type: 'disconnected' })
    await expect(line.signAndSendTransaction(transfer)).rejects.toThrow('missing shared secret')
  })

  test('tells why Phantom refused, however often', async () => {
    const { line } = await connected()
    for (let times = 0; times < 2; times++) {
      await line.connect()
      expect(await line.read(reply('decline'))).toEqual({
        type: 'refused',
        message: 'User rejected the request.',
      })
    }
  })

  test('does not open what was altered, or sealed for another line', async () => {
    const { line } = await connected()
    await line.connect()
    await expect(line.read(reply('nonsense'))).rejects.toThrow('Unable to decrypt data')
    expect(line.isWaiting()).toBe(true)
    await expect(createPhantomClient().read(reply())).rejects.toThrow('Unable to decrypt data')
  })

  test('opens nothing without a transaction', async () => {
    const { line } = await connected()
    open.mockClear()
    await expect(line.signAndSendTransaction(async () => undefined)).rejects.toThrow()
    expect(open).not.toHaveBeenCalled()
  })
})

test('a payload altered in one byte is refused', () => {
  const key = new Uint8Array(32).fill(1)
  const [nonce, sealed] = encryptPayload({ session: 's' }, key)
  expect(decryptPayload(toBase58(sealed), toBase58(nonce), key)).toEqual({ session: 's' })
  sealed[20]! ^= 1
  expect(() => decryptPayload(toBase58(sealed), toBase58(nonce), key)).toThrow('Unable to decrypt data')
})

test('only the three links of Phantom are answers', () => {
  expect(replyMethodOf('zorvi://onDisconnect')).toBe('disconnect')
  expect(
    replyMethodOf('https://zorvi.example/kyc?errorCode=1&errorMessage=zorvi://onDisconnect'),
  ).toBeUndefined()
})
