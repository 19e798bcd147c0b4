import { create } from 'zustand'
import { createSelectors } from '@/services/store/createSelectors'

interface DeeplinkState {
  /** The last address that reached the app. Whoever waits for an answer of another app finds it here. */
  deeplinkUrl: string | null
  setDeeplinkUrl: (deeplinkUrl: string | null) => void
}

export const useDeeplinkStore = createSelectors(
  create<DeeplinkState>()(set => ({
    deeplinkUrl: null,
    setDeeplinkUrl: deeplinkUrl => set({ deeplinkUrl }),
  })),
)
