import type { Transfer } from './contract'

/** As it may have been typed: "20." and ".5" are sums. */
const PLAIN_DECIMAL = /^(\d+\.?\d*|\.\d+)$/

const decimalsOf = ({ decimals }: Transfer['token']) =>
  decimals === undefined || decimals === '' ? Number.NaN : Number(decimals)

/** A transfer of which nothing is missing. */
export interface CompleteTransfer {
  payee: string
  amount: string
  symbol?: string
  decimals: number
  chainId: number
  /** Absent for the chain's own coin. */
  contract?: string
}

const SOL_DECIMALS = 9
const ETHER_DECIMALS = 18

/**
 * Nothing when a part is missing, or the token cannot be divided so finely: another sum would be paid. On Solana the
 * coin is known by its symbol, which elsewhere is that of a token.
 */
export function completeTransfer(
  { payee, amount, token }: Transfer,
  isOnSolana = false,
): CompleteTransfer | undefined {
  const isSol = isOnSolana && token.symbol === 'SOL'
  const isNative = isSol || token.isNative
  const decimals = isSol ? SOL_DECIMALS : isNative ? ETHER_DECIMALS : decimalsOf(token)
  const text = String(amount ?? '')
  if (!payee || !PLAIN_DECIMAL.test(text) || !(Number(text) > 0)) return undefined
  if (!Number.isInteger(decimals) || (!isNative && !token.address)) return undefined

  const digits = text.split('.')[1]?.replace(/0+$/, '').length ?? 0
  // There the backend rounds to whole units, and the transfer does so too.
  if (digits > decimals && !isOnSolana) return undefined
  return {
    payee,
    amount: text,
    symbol: token.symbol,
    decimals,
    chainId: Number(token.chainId),
    contract: isNative ? undefined : token.address,
  }
}
