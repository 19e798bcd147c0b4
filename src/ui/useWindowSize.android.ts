import { useSafeAreaFrame } from 'react-native-safe-area-context'

/**
 * The current size of the app, and where in the window it starts. The size that Android reports for the window includes
 * the area under the system bars.
 */
export function useWindowSize() {
  const { y: top, width, height } = useSafeAreaFrame()
  return { top, width, height }
}
