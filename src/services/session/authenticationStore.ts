import { create } from 'zustand'
import { createSelectors } from '@/services/store/createSelectors'

interface AuthenticationState {
  /** The PIN was entered in this run. Only the PIN login and the PIN creation set it. */
  isSignedIn: boolean
  isResetPinFlow: boolean
  setIsSignedIn: (isSignedIn: boolean) => void
  setIsResetPinFlow: (isResetPinFlow: boolean) => void
}

/** In memory only: every launch starts signed out. */
export const useAuthenticationStore = createSelectors(
  create<AuthenticationState>()(set => ({
    isSignedIn: false,
    isResetPinFlow: false,
    setIsSignedIn: isSignedIn => set({ isSignedIn }),
    setIsResetPinFlow: isResetPinFlow => set({ isResetPinFlow }),
  })),
)
