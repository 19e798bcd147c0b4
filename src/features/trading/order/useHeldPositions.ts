import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTradingStore } from '../tradingStore'

const POLL_INTERVAL = 5000

/**
 * The customer's trading positions. Polls until they are loaded, because a link can open an order before any other page
 * has loaded them.
 */
export function useHeldPositions() {
  const { tradingPositions } = useTradingStore.use.tradingState()
  const isPolling = useIsFocused() && !tradingPositions
  useEffect(() => {
    if (!isPolling) return
    const fetchPositions = () =>
      void useTradingStore.getState().fetchUserTradingPositions({ joinsInFlight: true })
    fetchPositions()
    const timer = setInterval(fetchPositions, POLL_INTERVAL)
    return () => clearInterval(timer)
  }, [isPolling])
  return tradingPositions
}
