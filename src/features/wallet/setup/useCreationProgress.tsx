import { useState } from 'react'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { CreationProgress } from './CreationProgress'

export interface WalletCreationProgress {
  /** Per cent; grows while one wallet is being created. */
  progressValue: number
  loadingText: string | null
}

const STEP = 25
const ANIMATION = 1000
const NOTHING: WalletCreationProgress = { progressValue: 0, loadingText: null }

/** How far the creation has come, and the sheet that shows it. */
export function useCreationProgress(log: (text: string) => void) {
  const [walletCreationProgress, setProgress] = useState(NOTHING)
  const progressAnimation = useSharedValue(0)
  const showModalWithMessage = useBottomSheetModal.use.showModalWithMessage()

  function show({ progressValue, loadingText }: WalletCreationProgress) {
    progressAnimation.set(withTiming(progressValue, { duration: ANIMATION }))
    showModalWithMessage({
      disableTimer: true,
      hideCloseButton: true,
      customChildren: (
        <CreationProgress
          progress={progressAnimation}
          loadingText={loadingText}
          text={'This should take only a few\nseconds'}
        />
      ),
    })
  }

  /** Begins a creation, from nothing. */
  function createSteps() {
    let last = NOTHING
    progressAnimation.set(0)
    return function increaseProgress(text: string, increment = STEP) {
      log(`Progress: ${text}`)
      last = { progressValue: last.progressValue + increment, loadingText: text || null }
      setProgress(last)
      show(last)
    }
  }

  return { walletCreationProgress, progressAnimation, createSteps }
}
