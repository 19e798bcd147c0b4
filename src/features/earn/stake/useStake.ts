import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { useGetYieldPoolsApi, type YieldPool } from '@/features/customer/savings/poolsApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { hasNoResponse } from '@/services/api/apiError'
import type { FetchOptions } from '@/services/query/createDedupedFetch'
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
  async function latestPool(how?: FetchOptions) {
    const { data } = await pools.refetch(how)
    const isChosen = useMagicWalletStore.getState().earnState.pool?.id === id
    return isChosen ? data?.find(pool => pool.id === id) : undefined
  }

  async function findStake(how?: FetchOptions) {
    const pool = await latestPool(how)
    if (pool?.userStakeId) setEarnState('pool', pool)
  }

  async function explain(error: unknown) {
    const pool = hasNoResponse(error) ? undefined : await latestPool()
    if (pool && !pool.userStakeId) setEarnState('pool', pool)
    else onErrorHandler(error)
  }

  const stake = useGetYieldUserStakeInfoApi({
    enabled: false,
    params: { stakeId, timeframe: StakeTimeframeOptions[option] },
    onErrorHandler: explain,
  })

  // Holds while another timeframe is asked for, and when that is refused.
  const [lastInfo, setLastInfo] = useState(stake.data)
  const info = stakeId ? (stake.data ?? lastInfo) : undefined
  if (info !== lastInfo) setLastInfo(info)

  // It belongs to the sums of this answer, also to those that an earlier visit was told.
  const sign = info?.signs?.[info.quoteAssets?.[0]?.id ?? '']
  useLayoutEffect(() => {
    if (sign) setEarnState('poolFiatSymbol', sign)
  }, [sign, setEarnState])

  return {
    info,
    load: (how?: FetchOptions) => void (id && stakeId ? stake.refetch(how) : findStake(how)),
  }
}

const EVERY = 3000

/** What the stake is now. Money can still be on its way into it, so it is read again and again; nobody hears of failures. */
export function usePolledStake(pool: YieldPool) {
  const { info, load } = useStake(pool, '1W', () => {})
  const loadNow = useEffectEvent(load)
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) return
    loadNow()
    const timer = setInterval(() => loadNow({ joinsInFlight: true }), EVERY)
    return () => clearInterval(timer)
  }, [isFocused])
  return info
}
