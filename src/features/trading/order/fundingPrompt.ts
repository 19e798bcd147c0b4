import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { tokensOf } from '@/features/customer/wallet/walletTokens'
import { isSum } from '@/ui/inputs/amountEntry'

export type FundingPrompt = 'topup' | 'exchangeEurToUsd' | 'exchangeUsdaToUsdc'

/** What a customer has to do before they can buy: only USDC and USDT pay. Nothing while nobody knows what they have. */
export function getUserCtaType(
  balances: MagicWalletBalances | undefined,
  isBuyOrder: boolean,
): FundingPrompt | null {
  const held = tokensOf(balances).filter(({ balance }) => isSum(balance || '0'))
  const holds = (...symbols: string[]) => held.some(({ symbol }) => symbols.includes(symbol))
  if (!balances || !isBuyOrder || holds('USDC', 'USDT')) return null
  if (holds('EURA')) return 'exchangeEurToUsd'
  return holds('USDA') ? 'exchangeUsdaToUsdc' : 'topup'
}
