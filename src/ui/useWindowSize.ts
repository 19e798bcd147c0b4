import { useWindowDimensions } from 'react-native'

/** The size that the app has now, as the phone is turned, and where in the window it begins. */
export const useWindowSize = () => {
  const { width, height } = useWindowDimensions()
  return { top: 0, width, height }
}
