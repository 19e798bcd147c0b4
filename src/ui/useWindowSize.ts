import { useWindowDimensions } from 'react-native'

/** The size that the app has now, as the phone is turned. */
export const useWindowSize = () => {
  const { width, height } = useWindowDimensions()
  return { width, height }
}
