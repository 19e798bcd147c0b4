import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { tokensOf } from '@/features/customer/wallet/walletTokens'
import { isLessThanCent } from '@/ui/inputs/amountEntry'

export type FundingPrompt = 'topup' | 'exchangeEurToUsd' | 'exchangeUsdaToUsdc'

/**
 * What a customer has to do before they can buy: only USDC and USDT pay. Nothing while nobody knows what they have. Less
 * than a cent of a token buys nothing, so it counts as none.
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
