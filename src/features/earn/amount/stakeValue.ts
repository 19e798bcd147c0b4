import { Dapp, type YieldPool } from '@/features/customer/savings/poolsApi'
import type { YieldStakeInfo } from '../stakeApi'

/** The value of a stake. The details of the stake are newer than the pool's record, so they come first. */
export function stakeOf(pool: YieldPool, info: YieldStakeInfo | undefined, dollarId = '') {
  const [money, token] = info?.quoteAssets ?? []
  const inMoney = pool.dapp === Dapp.LIDO ? pool.userStakeQuoteValues?.[dollarId] : pool.userStake
  return {
    inMoney: info?.stakeValues?.[money?.id ?? ''] ?? inMoney,
    inToken: info?.stakeValues?.[token?.id ?? ''] ?? pool.userStake,
  }
}
