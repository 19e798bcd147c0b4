import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { tokensOf } from '@/features/customer/wallet/walletTokens'
import { isLessThanCent } from '@/ui/inputs/amountEntry'

export type FundingPrompt = 'topup' | 'exchangeEurToUsd' | 'exchangeUsdaToUsdc'

/**
 * What the customer has to do before they can buy, because only USDC and USDT pay for trades. Null for a sale, for a
 * customer who can pay, and while the balances are not loaded. A balance of less than a cent buys nothing, so it counts
 * as 0.
 */
export function getUserCtaType(
  balances: MagicWalletBalances | undefined,
  isBuyOrder: boolean,
): FundingPrompt | null {
  const held = tokensOf(balances).filter(({ balance }) => !isLessThanCent(balance))
  const holds = (...symbols: string[]) => held.some(({ symbol }) => symbols.includes(symbol))
  if (!balances || !isBuyOrder || holds('USDC', 'USDT')) return null
  if (holds('EURA')) return 'exchangeEurToUsd'
  return holds('USDA') ? 'exchangeUsdaToUsdc' : 'topup'
}
