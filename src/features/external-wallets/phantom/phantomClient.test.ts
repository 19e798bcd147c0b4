// @vitest-environment node
import { Keypair, SystemProgram, Transaction } from '@solana/web3.js'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { phantom } from '@/platform/phantom'
import * as payload from '@/platform/phantom/payload'
import { createTestPhantom, TEST_ADDRESS, type PhantomDecision } from '@/platform/phantom/testPhantom'
import { replyMethodOf, createPhantomClient } from './phantomClient'

vi.mock('@/platform/phantom', () => ({ phantom: { open: vi.fn() } }))

const { decryptPayload, encryptPayload, toBase58 } = payload
const respond = createTestPhantom(payload)
const open = vi.mocked(phantom.open)

beforeEach(() => void open.mockReset())

/** Phantom's reply to the link that was opened last. */
const reply = (decision?: PhantomDecision) => respond(open.mock.lastCall![0], decision)

async function connected() {
  const client = createPhantomClient()
  await client.connect()
  return { client, connection: await client.read(reply()) }
}

const transfer = async () => {
  const payer = Keypair.generate().publicKey
  const transaction = new Transaction({ feePayer: payer, recentBlockhash: toBase58(new Uint8Array(32)) })
  return transaction.add(SystemProgram.transfer({ fromPubkey: payer, toPubkey: payer, lamports: 1 }))
}

describe('the Phantom client', () => {
  test('connects, sends a transaction and disconnects', async () => {
    const { client, connection } = await connected()
    expect(open.mock.lastCall![0]).toContain('&redirect_link=zorvi%3A%2F%2FZorviPhantomConnect')
    expect(connection).toMatchObject({ type: 'connected' })
    expect('publicKey' in connection && connection.publicKey.toBase58()).toBe(TEST_ADDRESS)

    await client.signAndSendTransaction(transfer)
    expect(await client.read(reply())).toMatchObject({
      type: 'sent',
      transaction: { signature: expect.any(String) },
    })
    await client.disconnect()
    expect(await client.read(reply())).toEqual({ type: 'disconnected' })
    await expect(client.signAndSendTransaction(transfer)).rejects.toThrow('missing shared secret')
  })

  test('returns the reason for each refusal', async () => {
    const { client } = await connected()
    for (let times = 0; times < 2; times++) {
      await client.connect()
      expect(await client.read(reply('decline'))).toEqual({
        type: 'refused',
        message: 'User rejected the request.',
      })
    }
  })

  test('does not read a reply that was altered or encrypted for another client', async () => {
    const { client } = await connected()
    await client.connect()
    await expect(client.read(reply('nonsense'))).rejects.toThrow('Unable to decrypt data')
    expect(client.isWaiting()).toBe(true)
    await expect(createPhantomClient().read(reply())).rejects.toThrow('Unable to decrypt data')
  })

  test('does not open Phantom without a transaction', async () => {
    const { client } = await connected()
    open.mockClear()
    await expect(client.signAndSendTransaction(async () => undefined)).rejects.toThrow()
    expect(open).not.toHaveBeenCalled()
  })
})

test('a payload altered in one byte is refused', () => {
  const key = new Uint8Array(32).fill(1)
  const [nonce, encrypted] = encryptPayload({ session: 's' }, key)
  expect(decryptPayload(toBase58(encrypted), toBase58(nonce), key)).toEqual({ session: 's' })
  encrypted[20]! ^= 1
  expect(() => decryptPayload(toBase58(encrypted), toBase58(nonce), key)).toThrow('Unable to decrypt data')
})

test('only the three reply links of Phantom count as replies', () => {
  expect(replyMethodOf('zorvi://onDisconnect')).toBe('disconnect')
  expect(
    replyMethodOf('https://zorvi.example/kyc?errorCode=1&errorMessage=zorvi://onDisconnect'),
  ).toBeUndefined()
})
