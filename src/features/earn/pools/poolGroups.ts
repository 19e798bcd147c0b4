import { Dapp, type YieldPool } from '@/features/customer/savings/poolsApi'

/** The pool with the highest rate. If several are equal, the last of them. Without any pool, only a rate of 0. */
export const bestPool = (pools: readonly YieldPool[]): YieldPool =>
  pools.reduce<YieldPool>((best, pool) => (Number(best.apy) > Number(pool.apy ?? 0) ? best : pool), {
    apy: '0',
  })

/** Pools with the same name share a card. */
export const groupPools = (pools: readonly YieldPool[]): YieldPool[][] => {
  const groups = new Map<string | undefined, YieldPool[]>()
  for (const pool of pools) groups.set(pool.name, [...(groups.get(pool.name) ?? []), pool])
  return [...groups.values()]
}

export const isStaked = (stake: string | undefined) => Number(stake) > 0

/** The customer's stake in a pool, in dollars if the pool's own token has a changing price. */
export const shownStake = ({ dapp, userStake, userStakeQuoteValues }: YieldPool, dollarId = '') =>
  dapp === Dapp.LIDO ? userStakeQuoteValues?.[dollarId] : userStake
