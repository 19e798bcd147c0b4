import { create } from 'zustand'
import { createSelectors } from '@/services/store/createSelectors'

interface AuthenticationState {
  /** The user has entered the PIN since the app started. Only the PIN login and the creation of a PIN set it. */
  isSignedIn: boolean
  isResetPinFlow: boolean
  setIsSignedIn: (isSignedIn: boolean) => void
  setIsResetPinFlow: (isResetPinFlow: boolean) => void
}

/** Not stored on the device: after every launch the user is signed out. */
export const useAuthenticationStore = createSelectors(
  create<AuthenticationState>()(set => ({
    isSignedIn: false,
    isResetPinFlow: false,
    setIsSignedIn: isSignedIn => set({ isSignedIn }),
    setIsResetPinFlow: isResetPinFlow => set({ isResetPinFlow }),
  })),
)
