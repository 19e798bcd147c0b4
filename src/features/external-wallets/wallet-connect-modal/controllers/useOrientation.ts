import { useWindowDimensions } from 'react-native'
import { useWindowSize } from '@/ui/useWindowSize'

/** The size of the app, and whether the window is at least as high as it is wide. */
export function useOrientation() {
  const window = useWindowDimensions()
  const { width, height } = useWindowSize()
  return { width, height, isPortrait: window.height >= window.width }
}
