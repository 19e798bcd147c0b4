import { useWindowSize } from '@/ui/useWindowSize'

export function useOrientation() {
  const { width, height } = useWindowSize()
  return { width, height, isPortrait: height >= width }
}
