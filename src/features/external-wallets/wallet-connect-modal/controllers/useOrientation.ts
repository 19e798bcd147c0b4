import { useWindowSize } from '@/ui/useWindowSize'

/** The size of the window as the phone is turned. */
export function useOrientation() {
  const { width, height } = useWindowSize()
  return { width, height, isPortrait: height >= width }
}
