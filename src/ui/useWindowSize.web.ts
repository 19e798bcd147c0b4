import { useWindowDimensions } from 'react-native'
import { windowWidth } from './windowWidth'

/** The current size of the app. In a wide window, it stays as wide as a phone. */
export const useWindowSize = () => {
  const { width, height } = useWindowDimensions()
  return { top: 0, width: Math.min(width, windowWidth), height }
}
