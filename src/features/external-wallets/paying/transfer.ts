import type { Transfer } from './contract'

const PLAIN_DECIMAL = /^\d+(\.\d+)?$/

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

/** Nothing when a part is missing, or the token cannot be divided so finely: another sum would be paid. */
export function completeTransfer({ payee, amount, token }: Transfer): CompleteTransfer | undefined {
  const isSol = token.symbol === 'SOL'
  const isNative = isSol || token.isNative
  const decimals = isSol ? SOL_DECIMALS : isNative ? ETHER_DECIMALS : decimalsOf(token)
  const text = String(amount ?? '')
  if (!payee || !PLAIN_DECIMAL.test(text) || !(Number(text) > 0)) return undefined
  if (!Number.isInteger(decimals) || (!isNative && !token.address)) return undefined

  const digits = text.split('.')[1]?.replace(/0+$/, '').length ?? 0
  // Lamports are rounded, as the backend rounds them.
  if (digits > decimals && !isSol) return undefined
  return {
    payee,
    amount: text,
    symbol: token.symbol,
    decimals,
    chainId: Number(token.chainId),
    contract: isNative ? undefined : token.address,
  }
}
