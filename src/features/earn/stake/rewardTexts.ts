import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { poolCurrency } from '../poolCurrency'
import type { YieldStakeInfo } from '../stakeApi'

const isLoss = (amount: string) => amount.includes('-')
const markOf = (amount: string) => (isLoss(amount) ? '-' : '+')
const sizeOf = (amount: string) => formatFractionBasedOnDecimals(amount.replace('-', '').replace('+', ''))
const inDollars = (amount = '0') => `${markOf(amount)} $${sizeOf(amount)}`

/** The rewards from the vault, and the gain or loss from the price of its token. */
export function rewardTexts(info: YieldStakeInfo = {}, pool?: YieldPool | null) {
  const [dollar, token] = info.quoteAssets ?? []
  const profitOf = (asset?: { id: string }) => info.totalProfits?.[asset?.id ?? ''] ?? '0'
  const inToken = profitOf(token)
  return {
    rewards: `${markOf(inToken)} ${sizeOf(inToken)} ${poolCurrency(pool)}`,
    rewardsInDollars: inDollars(profitOf(dollar)),
    price: `$${sizeOf(info.liquidityAssetUsdPrice ?? '0')}`,
    gainLabel: isLoss(info.usdGain ?? '0') ? 'Losses' : 'Gains',
    gain: inDollars(info.usdGain),
    total: inDollars(info.totalUsdProfit),
  }
}
