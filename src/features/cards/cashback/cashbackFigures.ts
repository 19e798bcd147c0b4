import type { CashbackBalance, CashbackInfo, PercentageBoost } from '@/features/customer/cards/cashbackApi'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFiatFraction } from '@/ui/format/numbers'

export const signOf = (balance: CashbackBalance | null) => getFiatSymbol(balance?.fiatAsset?.symbol)

/** Adds the currency sign: "€12.30". */
export const moneyText = (balance: CashbackBalance | null, amount: string | undefined) =>
  `${signOf(balance)}${formatFiatFraction(amount || 0)}`

/** The share of the monthly limit that is already earned, in whole percent. */
export function limitProgress(balance: CashbackBalance | null, info: CashbackInfo) {
  const share = (Number(balance?.lastMonthEarnedAmount ?? 0) / Number(info.maxEarnAmountPerMonth ?? 1)) * 100
  return Number.isNaN(share) ? 0 : Math.min(Math.round(share), 100)
}

const decimalsOf = (text: string) => text.split('.')[1]?.length ?? 0

/** Adds up the rates and rounds to their decimals, because 1.1 + 2.2 gives 3.3000000000000003. */
export function boostBadge(boosts: PercentageBoost[] = []) {
  const rates = boosts.map(({ percentage }) => String(percentage))
  const total = rates.reduce((sum, rate) => sum + Number(rate), 0)
  return total > 0 ? `${Number(total.toFixed(Math.max(...rates.map(decimalsOf))))}%` : ''
}

/** The share of a boost's period that has passed, from 0 to 1. */
export function periodProgress(startDate: string, endDate: string, now = Date.now()) {
  const [start, end] = [Date.parse(startDate), Date.parse(endDate)]
  if (now < start) return 0
  return now > end ? 1 : Math.min(Math.max((now - start) / (end - start), 0), 1) || 0
}
