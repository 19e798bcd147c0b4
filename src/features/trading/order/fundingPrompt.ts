import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { tokensOf } from '@/features/customer/wallet/walletTokens'
import { isPositiveAmount } from '@/ui/inputs/amountEntry'

export type FundingPrompt = 'topup' | 'exchangeEurToUsd' | 'exchangeUsdaToUsdc'

/**
 * What the customer has to do before they can buy, because only USDC and USDT pay for trades. Null for a sale, for a
 * customer who can pay, and while the balances are not loaded.
 */
export function getUserCtaType(
  balances: MagicWalletBalances | undefined,
  isBuyOrder: boolean,
): FundingPrompt | null {
  const held = tokensOf(balances).filter(({ balance }) => isPositiveAmount(balance))
  const holds = (...symbols: string[]) => held.some(({ symbol }) => symbols.includes(symbol))
  if (!balances || !isBuyOrder || holds('USDC', 'USDT')) return null
  if (holds('EURA')) return 'exchangeEurToUsd'
  return holds('USDA') ? 'exchangeUsdaToUsdc' : 'topup'
}
