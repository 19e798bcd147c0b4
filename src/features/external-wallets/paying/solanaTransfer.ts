import type { PublicKey, Transaction } from '@solana/web3.js'
import type { Evm } from '@/platform/evm'
import type { Solana } from '@/platform/solana'
import { logger } from '@/services/log/logger'
import type { CompleteTransfer } from './transfer'

type Units = Pick<Evm, 'parseUnits'>

export const converySolToLamports = (amount: string, { parseUnits }: Units) => parseUnits(amount, 9)

/** Builds the transaction that Phantom signs and sends: SOL, or tokens between the token accounts of both sides. */
export async function createPhantomTransferTransaction(
  solana: Solana,
  units: Units,
  key: PublicKey,
  { payee, amount, decimals, contract }: CompleteTransfer,
): Promise<Transaction> {
  const transaction = new solana.Transaction()
  const owner = new solana.PublicKey(payee)
  if (contract) {
    const mint = new solana.PublicKey(contract)
    const from = solana.getAssociatedTokenAddressSync(mint, key)
    const to = solana.getAssociatedTokenAddressSync(mint, owner, true)
    transaction.add(
      // Does nothing if the payee already has an account for the token.
      solana.createAssociatedTokenAccountIdempotentInstruction(key, to, owner, mint),
      solana.createTransferInstruction(from, to, key, units.parseUnits(amount, decimals)),
    )
  } else {
    const lamports = converySolToLamports(amount, units)
    transaction.add(solana.SystemProgram.transfer({ fromPubkey: key, toPubkey: owner, lamports }))
  }
  transaction.feePayer = key
  logger.info('Getting recent blockhash')
  transaction.recentBlockhash = (await solana.connection.getLatestBlockhash()).blockhash
  return transaction
}
