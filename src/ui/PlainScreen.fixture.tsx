import type { PropsWithChildren } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

const insets = { top: 0, bottom: 0, left: 0, right: 0 }

/** Renders components that read the safe area insets, on a screen without a notch or system bars. */
export const PlainScreen = ({ children }: PropsWithChildren) => (
  <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>
)
