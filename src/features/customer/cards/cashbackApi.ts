import { get, posting } from '@/services/api/requests'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { withDecimalStrings } from '../decimalStrings'

/** The cashback that the customer has earned with card payments. Amounts are decimal strings. */
export interface CashbackBalance {
  fiatAsset?: { symbol?: string; logoUrl?: string }
  availableBalanceAmount?: string
  allTimeEarnedAmount?: string
  lastMonthEarnedAmount?: string
  /** Maps the id of a quote asset to the value of the cashback. */
  quoteValues?: Record<string, string>
}

/** The conditions of the cashback, as decimal strings. The screens don't show a value that the backend leaves out. */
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

/** A higher cashback rate for a limited time. */
export interface PercentageBoost extends BoostPeriod {
  percentage: string
}

/** A higher monthly limit for a limited time. */
export interface LimitBoost extends BoostPeriod {
  limit: string
}

export interface CashbackBoosts {
  percentageBoosts?: PercentageBoost[]
  limitBoosts?: LimitBoost[]
}

/** The badge for a boost shows if the customer earned more than this in the last month, in the cashback's currency. */
export const DEFAULT_CASHBACK_LIMIT = 10

/** Removes boosts of 0, because they change nothing. */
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

/** Requests with the same `requestId` pay out only once, so a retry is safe. */
export const postCashbackWithdraw = posting<{ requestId: string }, unknown>('cashback/withdraw')

export const useGetCashbackBalance = createQueryUnit('cashbackBalance', getCashbackBalance, { retry: false })

export const useGetCashbackInfo = createQueryUnit('cashbackInfo', getCashbackInfo, { retry: false })

export const useGetCashbackBoosts = createQueryUnit('cashbackBoosts', getCashBackBoosts, { retry: false })

export const useWithdrawCashback = createMutationUnit('withdrawCashback', postCashbackWithdraw)
