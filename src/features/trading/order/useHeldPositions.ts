import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTradingStore } from '../tradingStore'

const EVERY = 5000

/** What the customer holds of the market. A link can open an order before that was told: it is asked for until then. */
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
