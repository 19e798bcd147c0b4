import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useSyncExternalStore } from 'react'
import { Platform } from 'react-native'
import { screenBarStyle } from '@/platform/statusBar/screenBarStyle'
import { colors } from '@/ui/tokens'

/** For every stack. Screens render their own headers, and have the same background in light and dark mode. */
export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: colors['primary-grey'] },
}

/** `stackOptions`, and on iOS the style of the status bar, because each screen sets it there. */
export function useStackOptions(): NativeStackNavigationOptions {
  const statusBarStyle = useSyncExternalStore(screenBarStyle.subscribe, screenBarStyle.get)
  return Platform.OS === 'ios' ? { ...stackOptions, statusBarStyle } : stackOptions
}
