import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import { colors } from '@/ui/tokens'
import { styles } from './TabBar.styles'

/** The pill that holds the buttons. */
export const TabBarSurface = ({ children }: PropsWithChildren) => (
  <View style={[styles.row, { backgroundColor: colors['primary-white'] }]}>{children}</View>
)
