import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTradingStore } from '../tradingStore'

const EVERY = 5000

/**
 * The customer's trading positions. Polls until they are loaded, because a link can open an order before any other page
 * has loaded them.
 */
export function useHeldPositions() {
  const { tradingPositions } = useTradingStore.use.tradingState()
  const isAwaited = useIsFocused() && !tradingPositions
  useEffect(() => {
    if (!isAwaited) return
    const ask = () => void useTradingStore.getState().fetchUserTradingPositions({ joinsInFlight: true })
    ask()
    const timer = setInterval(ask, EVERY)
    return () => clearInterval(timer)
  }, [isAwaited])
  return tradingPositions
}
