import { getList } from '@/services/api/requests'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { withAllDecimalStrings, withDecimalStrings } from '../decimalStrings'

const FRESH_FOR = 300_000

/** The protocol behind a pool. */
export enum Dapp {
  ANGLE = 'ANGLE',
  LIDO = 'LIDO',
}

export enum PoolStatus {
  ACTIVE = 'ACTIVE',
  STOPPED = 'STOPPED',
}

/** A pool in which money earns. Any field may be missing. */
export interface YieldPool {
  id?: string
  /** Its first word is the currency's code. */
  name?: string
  status?: `${PoolStatus}`
  /** The yearly rate in percent, as decimal text. */
  apy?: string
  dapp?: `${Dapp}`
  dappName?: string
  dappLogoUrl?: string
  poolLogoUrl?: string
  description?: string
  websiteUrl?: string
  poolInfoUrl?: string
  yieldStrategyUrl?: string
  /** What the customer has in it, in the pool's own units. */
  userStake?: string
  userStakeId?: string
  /** Decimal text by the id of a quote asset. */
  userStakeQuoteValues?: Record<string, string>
}

/** A point of a pool's past rates. */
export interface YieldPoolPerformance {
  /** In percent, as decimal text. */
  apy: string
  /** Milliseconds since the epoch. */
  createdAt: number
}

export const getYieldPools = () => getList<YieldPool>('yield/pools')

const withTextStake = (pool: YieldPool): YieldPool => ({
  ...withDecimalStrings(pool, ['apy', 'userStake']),
  userStakeQuoteValues: withAllDecimalStrings(pool.userStakeQuoteValues),
})

/** Those that take money, the best rate first. */
export const activePools = (pools: readonly YieldPool[] | null | undefined): YieldPool[] =>
  (pools ?? [])
    .filter(({ status }) => status === PoolStatus.ACTIVE)
    .map(withTextStake)
    .sort((one, other) => (Number(other.apy) || 0) - (Number(one.apy) || 0))

export const useGetYieldPoolsApi = createQueryUnit('yieldPools', () => getYieldPools().then(activePools), {
  staleTime: FRESH_FOR,
  empty: [] as YieldPool[],
})

export const getYieldPoolPerformance = ({ poolId }: { poolId: string }) =>
  getList<YieldPoolPerformance>(`yield/pool-past-performances?${new URLSearchParams({ poolId })}`)

/** From the earliest to the latest, each rate with one decimal. */
export const ratesInOrder = (points: readonly YieldPoolPerformance[] | null | undefined) =>
  [...(points ?? [])]
    .sort((one, other) => one.createdAt - other.createdAt)
    .map(point => ({ ...point, apy: Number(point.apy).toFixed(1) }))

export const useGetYieldPoolPerformanceApi = createQueryUnit(
  'yieldPoolPerformance',
  (params: { poolId: string }) => getYieldPoolPerformance(params).then(ratesInOrder),
  { empty: [] as YieldPoolPerformance[] },
)
