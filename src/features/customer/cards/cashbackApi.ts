import { get, posting } from '@/services/api/requests'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { withDecimalStrings } from '../decimalStrings'

/** What card payments have brought back. Amounts are decimal text. */
export interface CashbackBalance {
  fiatAsset?: { symbol?: string; logoUrl?: string }
  availableBalanceAmount?: string
  allTimeEarnedAmount?: string
  lastMonthEarnedAmount?: string
  /** By the id of a quote asset. */
  quoteValues?: Record<string, string>
}

/** Decimal text too. What the backend leaves out is not told to the customer. */
export interface CashbackInfo {
  percentage?: string
  maxEarnAmountPerMonth?: string
  minWithdrawAmount?: string
}

interface BoostPeriod {
  startDate: string
  endDate: string
  stickerId: string
}

/** A higher rate for a while. */
export interface PercentageBoost extends BoostPeriod {
  percentage: string
}

/** A higher monthly limit for a while. */
export interface LimitBoost extends BoostPeriod {
  limit: string
}

export interface CashbackBoosts {
  percentageBoosts?: PercentageBoost[]
  limitBoosts?: LimitBoost[]
}

/** The badge of boosts shows once more than this was earned in the month, in the currency of the cashback. */
export const DEFAULT_CASHBACK_LIMIT = 10

/** Boosts that change nothing are left out. */
export const effectiveBoosts = ({ percentageBoosts, limitBoosts }: CashbackBoosts): CashbackBoosts => ({
  percentageBoosts: percentageBoosts?.filter(({ percentage }) => Number(percentage ?? 0) > 0),
  limitBoosts: limitBoosts?.filter(({ limit }) => Number(limit ?? 0) > 0),
})

export const getCashbackBalance = () => get<CashbackBalance>('cashback/balance')

export const getCashbackInfo = async () =>
  withDecimalStrings((await get<CashbackInfo>('cashback/info')) ?? {}, [
    'percentage',
    'maxEarnAmountPerMonth',
    'minWithdrawAmount',
  ])

export const getCashBackBoosts = async () =>
  effectiveBoosts((await get<CashbackBoosts>('cashback/boosts')) ?? {})

/** The same `requestId` pays once. */
export const postCashbackWithdraw = posting<{ requestId: string }, unknown>('cashback/withdraw')

export const useGetCashbackBalance = createQueryUnit('cashbackBalance', getCashbackBalance, { retry: false })

export const useGetCashbackInfo = createQueryUnit('cashbackInfo', getCashbackInfo, { retry: false })

export const useGetCashbackBoosts = createQueryUnit('cashbackBoosts', getCashBackBoosts, { retry: false })

export const useWithdrawCashback = createMutationUnit('withdrawCashback', postCashbackWithdraw)
