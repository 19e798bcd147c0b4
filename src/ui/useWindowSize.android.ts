import { useSafeAreaFrame } from 'react-native-safe-area-context'

/** The size that the app has now: the system's window also counts what lies below its bars. */
export function useWindowSize() {
  const { width, height } = useSafeAreaFrame()
  return { width, height }
}
