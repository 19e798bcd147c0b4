import type { PropsWithChildren } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

const insets = { top: 0, bottom: 0, left: 0, right: 0 }

/** A screen without a notch or system bars, for components that keep clear of them. */
export const PlainScreen = ({ children }: PropsWithChildren) => (
  <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>
)
