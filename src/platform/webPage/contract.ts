import type { DimensionValue } from 'react-native'

export interface WebPageProps {
  /** What a screen reader calls it. */
  title: string
  /** The whole page. It has no address, and no way to the app. */
  html: string
  width: DimensionValue
  height: DimensionValue
  /** After each load, also one that failed. */
  onLoadEnd?: () => void
}
