import { create } from 'zustand'
import { createSelectors } from '@/services/store/createSelectors'

interface AppRatingState {
  /** The customer is to be asked for a rating, and was not yet. */
  showAppRatingModal: boolean
  setShowAppRatingModal: (showAppRatingModal: boolean) => void
}

export const useAppRatingStore = createSelectors(
  create<AppRatingState>(set => ({
    showAppRatingModal: false,
    setShowAppRatingModal: showAppRatingModal => set({ showAppRatingModal }),
  })),
)
