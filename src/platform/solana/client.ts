import { Connection } from '@solana/web3.js'
import { settings } from '@/platform/settings'

export {
  createAssociatedTokenAccountIdempotentInstruction,
  createTransferInstruction,
  getAssociatedTokenAddressSync,
} from '@solana/spl-token'
export { PublicKey, SystemProgram, Transaction, TransactionInstruction } from '@solana/web3.js'

/** The only connection to the chain "mainnet-beta". It opens with the first request. */
export const connection = new Connection(settings.SOLANA_RPC_ADDRESS)
