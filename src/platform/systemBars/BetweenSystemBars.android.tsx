import { useEffect, useSyncExternalStore } from 'react'
import { StatusBar, View } from 'react-native'
import { SafeAreaProvider, useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context'
import type { BetweenSystemBarsProps } from './BetweenSystemBars'
import { navigationBar } from './navigationBar'
import { statusBarBackground } from './statusBarBackground'

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 }

/**
 * Android stretches every app below the status bar and the navigation bar, and takes no more requests to stay
 * between them. The pages are drawn for the space in between, so they get just that, and no insets in it.
 */
export function BetweenSystemBars({ background, children }: BetweenSystemBarsProps) {
  const { top, right, bottom, left } = useSafeAreaInsets()
  const { width, height } = useSafeAreaFrame()
  const groundAbove = useSyncExternalStore(statusBarBackground.subscribe, statusBarBackground.get)
  const frame = { x: left, y: top, width: width - left - right, height: height - top - bottom }

  useEffect(() => {
    navigationBar.height = bottom
  }, [bottom])

  return (
    <View
      style={{
        flex: 1,
        backgroundColor: background,
        paddingTop: top,
        paddingRight: right,
        paddingBottom: bottom,
        paddingLeft: left,
      }}
    >
      <View
        style={{
          position: 'absolute',
          top: 0,
          left: 0,
          right: 0,
          height: top,
          backgroundColor: groundAbove ?? background,
        }}
      />
      {/* Where the system is set to dark it would draw white signs on the light ground. */}
      <StatusBar barStyle="dark-content" />
      <SafeAreaProvider initialMetrics={{ insets: NO_INSETS, frame }}>{children}</SafeAreaProvider>
    </View>
  )
}
