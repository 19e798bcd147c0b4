import { create } from 'zustand'
import { createSelectors } from '@/services/store/createSelectors'

interface AppRatingState {
  /** The next screen that calls `useOpenAppRating` shows the question. */
  showAppRatingModal: boolean
  setShowAppRatingModal: (showAppRatingModal: boolean) => void
}

export const useAppRatingStore = createSelectors(
  create<AppRatingState>(set => ({
    showAppRatingModal: false,
    setShowAppRatingModal: showAppRatingModal => set({ showAppRatingModal }),
  })),
)
