import { useEffect, useMemo } from 'react'
import { useRepeatedError } from '@/ui/messageSheet/useRepeatedError'
import { useTradedAssets } from '../tradedAssets'
import { useTradingStore } from '../tradingStore'
import { heldAssets } from './heldAssets'

const { fetchUserTradingPositions } = useTradingStore.getState()

export function useAllPositions() {
  const { assets, hasAnswer } = useTradedAssets(useRepeatedError())
  const positions = useTradingStore(state => state.tradingState.tradingPositions?.positions)
  useEffect(() => void fetchUserTradingPositions(), [])
  const list = useMemo(() => heldAssets(assets, positions), [assets, positions])
  return { list, isLoading: !hasAnswer, onRefresh: () => void fetchUserTradingPositions() }
}
