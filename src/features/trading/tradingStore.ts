import { joined, type Ask } from '@/services/query/joined'
import { get } from '@/services/api/requests'
import { createPersistedStore } from '@/services/store/createPersistedStore'
import type { TradingAsset } from './tradingModel'

export enum TRADING_SIDE {
  BUY = 'BUY',
  SELL = 'SELL',
}

export interface TradingPosition {
  balance: string
  balanceValue: string | number
  /** Signed, in percent. */
  pnlRate: string
}

export interface TradingPositions {
  /** By the id of the asset that is held. */
  positions?: Record<string, TradingPosition>
  totalBalanceValue?: string | number
  pnlValue?: string
  pnlRate?: string
  quoteAssetSign?: string
}

interface TradingState {
  quoteAssetSign: string | null
  asset: TradingAsset | null
  side: `${TRADING_SIDE}` | null
  tradingPositions: TradingPositions | null
}

interface TradingStore {
  tradingState: TradingState
  setTradingState: <Key extends keyof TradingState>(key: Key, value: TradingState[Key]) => void
  /** Never rejects: a failure keeps the last known positions. */
  fetchUserTradingPositions: Ask<unknown>
}

export const getTradingPositions = () => get<TradingPositions | undefined>('trade/v2/positions')

/** What the trading screens hand from one to the next, and what the customer holds. */
export const useTradingStore = createPersistedStore<TradingStore>()(
  'trading-storage',
  (set, read) => ({
    tradingState: { quoteAssetSign: null, asset: null, side: null, tradingPositions: null },
    setTradingState: (key, value) => set({ tradingState: { ...read().tradingState, [key]: value } }),
    fetchUserTradingPositions: joined(
      async () => {
        try {
          return await getTradingPositions()
        } catch {
          // The screens go on with the last known positions.
          return undefined
        }
      },
      positions => {
        if (positions) read().setTradingState('tradingPositions', positions)
      },
    ),
  }),
  { partialize: ({ tradingState }) => ({ tradingState }) },
)
