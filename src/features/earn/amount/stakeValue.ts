import { Dapp, type YieldPool } from '@/features/customer/savings/poolsApi'
import type { YieldStakeInfo } from '../stakeApi'

/** What a stake comes to. The pool's record is older than what was read of the stake itself. */
export function stakeOf(pool: YieldPool, info: YieldStakeInfo | undefined, dollarId = '') {
  const [money, token] = info?.quoteAssets ?? []
  const inMoney = pool.dapp === Dapp.LIDO ? pool.userStakeQuoteValues?.[dollarId] : pool.userStake
  return {
    inMoney: info?.stakeValues?.[money?.id ?? ''] ?? inMoney,
    inToken: info?.stakeValues?.[token?.id ?? ''] ?? pool.userStake,
  }
}
