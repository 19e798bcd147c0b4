import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useSyncExternalStore } from 'react'
import { Platform } from 'react-native'
import { screenBarStyle } from '@/platform/statusBar/screenBarStyle'
import { colors } from '@/ui/tokens'

/** Of every stack: screens draw their own headers, on one ground whatever the system's colour scheme. */
export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: colors['primary-grey'] },
}

/** The same, with the style of the status bar where a screen sets it: on iPhones. */
export function useStackOptions(): NativeStackNavigationOptions {
  const statusBarStyle = useSyncExternalStore(screenBarStyle.subscribe, screenBarStyle.get)
  return Platform.OS === 'ios' ? { ...stackOptions, statusBarStyle } : stackOptions
}
