import { useWindowDimensions } from 'react-native'

/** The current size of the app, which changes when the phone is turned, and where in the window the app starts. */
export const useWindowSize = () => {
  const { width, height } = useWindowDimensions()
  return { top: 0, width, height }
}
