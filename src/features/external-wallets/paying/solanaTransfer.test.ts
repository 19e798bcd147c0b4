// @vitest-environment node
import { decodeTransferInstruction } from '@solana/spl-token'
import { SystemInstruction } from '@solana/web3.js'
import { expect, test, vi } from 'vitest'
import * as evm from '@/platform/evm/client'
import * as solana from '@/platform/solana/client'
import { createPhantomTransferTransaction } from './solanaTransfer'
import { completeTransfer } from './transfer'

const key = new solana.PublicKey('FeW39QyEMkoLFU3YxEYnMjckJksKkX5KsSmxF5WuegvG')
const payee = new solana.PublicKey('7EcDhSYGxXyscszYEp35KHN8vvw3svAuLKTzXwCFLtV')
const mint = new solana.PublicKey('EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v')
const accountOf = (owner: solana.PublicKey) => solana.getAssociatedTokenAddressSync(mint, owner, true)

async function build(amount: string, token: object) {
  vi.spyOn(solana.connection, 'getLatestBlockhash').mockResolvedValue({
    blockhash: mint.toBase58(),
    lastValidBlockHeight: 1,
  })
  const transfer = completeTransfer({ payee: payee.toBase58(), amount, token }, true)!
  const transaction = await createPhantomTransferTransaction(solana, evm, key, transfer)
  // The transaction as Phantom gets it.
  return solana.Transaction.from(transaction.serialize({ requireAllSignatures: false }))
}

test('tokens go between the token accounts of both sides, in whole units', async () => {
  const token = { symbol: 'USDC', address: mint.toBase58(), decimals: '6' }
  for (const [amount, units] of [
    ['1.1', 1_100_000n],
    ['9007199254.740993', 9_007_199_254_740_993n],
    ['0.1234567', 123_457n],
  ] as const) {
    const { feePayer, instructions } = await build(amount, token)
    expect(feePayer).toEqual(key)
    const { keys, data } = decodeTransferInstruction(instructions.at(-1)!)
    expect([keys.source.pubkey, keys.destination.pubkey, keys.owner.pubkey]).toEqual([
      accountOf(key),
      accountOf(payee),
      key,
    ])
    expect(data.amount).toBe(units)
    // The first instruction creates the payee's token account, unless there is one.
    expect(instructions[0]!.keys.map(({ pubkey }) => pubkey.toBase58())).toContain(
      accountOf(payee).toBase58(),
    )
  }
})

test('SOL is sent in lamports', async () => {
  const { instructions } = await build('0.1', { symbol: 'SOL' })
  expect(instructions).toHaveLength(1)
  expect(SystemInstruction.decodeTransfer(instructions[0]!)).toEqual({
    fromPubkey: key,
    toPubkey: payee,
    lamports: 100_000_000n,
  })
})
