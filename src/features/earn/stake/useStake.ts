import { useState } from 'react'
import { useGetYieldPoolsApi, type YieldPool } from '@/features/customer/savings/poolsApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { isUnanswered } from '@/services/api/apiError'
import { StakeTimeframeOptions, useGetYieldUserStakeInfoApi, type StakeTimeframeOption } from '../stakeApi'

/**
 * What became of the stake in a pool. A first deposit has no stake yet when its page opens, and the last
 * withdrawal takes it away: then the pool is looked up anew.
 */
export function useStake(
  { id, userStakeId: stakeId = '' }: YieldPool,
  option: StakeTimeframeOption,
  onErrorHandler: (error: unknown) => unknown,
) {
  const setEarnState = useMagicWalletStore.use.setEarnState()
  const pools = useGetYieldPoolsApi({ enabled: false, onErrorHandler })

  /** The pool as it is now, unless another one was chosen meanwhile. */
  async function latestPool() {
    const { data } = await pools.refetch()
    const isChosen = useMagicWalletStore.getState().earnState.pool?.id === id
    return isChosen ? data?.find(pool => pool.id === id) : undefined
  }

  async function findStake() {
    const pool = await latestPool()
    if (pool?.userStakeId) setEarnState('pool', pool)
  }

  async function explain(error: unknown) {
    const pool = isUnanswered(error) ? undefined : await latestPool()
    if (pool && !pool.userStakeId) setEarnState('pool', pool)
    else onErrorHandler(error)
  }

  const stake = useGetYieldUserStakeInfoApi({
    enabled: false,
    params: { stakeId, timeframe: StakeTimeframeOptions[option] },
    onSuccessHandler: ({ quoteAssets, signs }) =>
      setEarnState('poolFiatSymbol', signs?.[quoteAssets?.[0]?.id ?? ''] ?? ''),
    onErrorHandler: explain,
  })

  // Holds while another timeframe is asked for, and when that is refused.
  const [lastInfo, setLastInfo] = useState(stake.data)
  const info = stakeId ? (stake.data ?? lastInfo) : undefined
  if (info !== lastInfo) setLastInfo(info)

  return {
    info,
    load: () => void (id && stakeId ? stake.refetch() : findStake()),
  }
}
