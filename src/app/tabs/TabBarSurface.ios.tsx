import { BlurView } from 'expo-blur'
import type { PropsWithChildren } from 'react'
import { colors } from '@/ui/tokens'
import { styles } from './TabBar.styles'

/** The pill that holds the buttons: the page behind it shines through. */
export const TabBarSurface = ({ children }: PropsWithChildren) => (
  <BlurView
    tint="light"
    intensity={30}
    style={[styles.row, { backgroundColor: colors['primary-white-translucent'] }]}
  >
    {children}
  </BlurView>
)
