import { get } from '@/services/api/requests'
import { createQueryUnit } from '@/services/query/createQueryUnit'

/** What card payments have brought back. Amounts are decimal text. */
export interface CashbackBalance {
  fiatAsset?: { symbol?: string; logoUrl?: string }
  availableBalanceAmount?: string
  allTimeEarnedAmount?: string
  lastMonthEarnedAmount?: string
  /** By the id of a quote asset. */
  quoteValues?: Record<string, string>
}

export interface CashbackInfo {
  percentage: string
  maxEarnAmountPerMonth: string
  minWithdrawAmount: string
}

export const getCashbackBalance = () => get<CashbackBalance>('cashback/balance')

export const getCashbackInfo = () => get<CashbackInfo>('cashback/info')

export const useGetCashbackBalance = createQueryUnit('cashbackBalance', getCashbackBalance, { retry: false })

export const useGetCashbackInfo = createQueryUnit('cashbackInfo', getCashbackInfo, { retry: false })
