import { isValidElement, useRef, useState } from 'react'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { CreationProgress } from './CreationProgress'

export interface WalletCreationProgress {
  /** Percentage; grows while a wallet is being created. */
  progressValue: number
  loadingText: string | null
}

const STEP = 25
const ANIMATION = 1000
const initialProgress: WalletCreationProgress = { progressValue: 0, loadingText: null }

/**
 * Returns a function that runs a callback at once if this screen is in use, or else on the return to it. Also closes
 * the progress sheet when the customer leaves the screen, and shows it again on the return.
 */
function useRunOnThisScreen() {
  const { isInUse } = useScreenNavigation()
  const postponed = useRef<() => unknown>(undefined)

  useOnFocus(() => {
    postponed.current?.()
    postponed.current = undefined
    return () => {
      const { isVisibleWithContent: shown, ...sheet } = useBottomSheetModal.getState()
      if (!shown || isInUse()) return
      const { customChildren: content } = shown
      if (!isValidElement(content) || content.type !== CreationProgress) return
      postponed.current = () => sheet.showModalWithMessage(shown)
      sheet.resetIsVisibleWithContent()
    }
  })

  return (callback: () => unknown) => {
    postponed.current = isInUse() ? undefined : callback
    if (!postponed.current) callback()
  }
}

/** The progress of the creation, and the sheet that shows it. */
export function useCreationProgress(log: (text: string) => void) {
  const [walletCreationProgress, setProgress] = useState(initialProgress)
  const progressAnimation = useSharedValue(0)
  const showModalWithMessage = useBottomSheetModal.use.showModalWithMessage()
  const runOnThisScreen = useRunOnThisScreen()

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

  /** Starts a creation at 0 per cent. Returns the function that reports each step. */
  function startProgress() {
    let last = initialProgress
    progressAnimation.set(0)
    return function increaseProgress(text: string, increment = STEP) {
      log(`Progress: ${text}`)
      last = { progressValue: last.progressValue + increment, loadingText: text || null }
      setProgress(last)
      runOnThisScreen(() => show(last))
    }
  }

  return { walletCreationProgress, progressAnimation, startProgress, runOnThisScreen }
}
