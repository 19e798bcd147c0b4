import type { ViewStyle } from 'react-native'
import { calcDesignSize, colors } from '../tokens'

/** How long a page is visible, in milliseconds. */
export const PAGE_TIME = 4000

export const fillStyle: ViewStyle = {
  height: '100%',
  borderRadius: calcDesignSize(4),
  backgroundColor: colors['primary-white'],
}
