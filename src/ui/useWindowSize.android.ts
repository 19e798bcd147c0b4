import { useSafeAreaFrame } from 'react-native-safe-area-context'

/** The size that the app has now: the system's window also counts what lies below its bars, and begins above it. */
export function useWindowSize() {
  const { y: top, width, height } = useSafeAreaFrame()
  return { top, width, height }
}
