import { create } from 'zustand'
import { createSelectors } from '@/services/store/createSelectors'

interface DeeplinkState {
  /**
   * The last link that opened the app. A flow that waits for a reply of another app, such as a wallet, finds it here.
   */
  deeplinkUrl: string | null
  setDeeplinkUrl: (deeplinkUrl: string | null) => void
}

export const useDeeplinkStore = createSelectors(
  create<DeeplinkState>()(set => ({
    deeplinkUrl: null,
    setDeeplinkUrl: deeplinkUrl => set({ deeplinkUrl }),
  })),
)
