import { useWindowDimensions } from 'react-native'
import { windowWidth } from './windowWidth'

/** The size that the app has now. In a wide window it keeps the width of a phone. */
export const useWindowSize = () => {
  const { width, height } = useWindowDimensions()
  return { top: 0, width: Math.min(width, windowWidth), height }
}
