import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { DarkTheme, DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { QueryClientProvider } from '@tanstack/react-query'
import { Fragment, useEffect } from 'react'
import { StyleSheet, useColorScheme } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { DevMenu } from '@/features/dev-tools/DevMenu'
import { DialogHost } from '@/platform/dialogs'
import { errorReporter } from '@/platform/errorReporting'
import { KeyboardRoot } from '@/platform/keyboard'
import { BetweenSystemBars } from '@/platform/systemBars/BetweenSystemBars'
import { navigationRef } from '@/services/navigation/navigationRef'
import { queryClient } from '@/services/query/queryClient'
import { LaunchArguments } from '@/services/storage/launchArguments'
import { fillShellParts } from '@/ui/layout/shellParts'
import { BottomSheetModalWrapper } from '@/ui/messageSheet/BottomSheetModalWrapper'
import { ToastHost } from '@/ui/toasts/ToastHost'
import { ToastLayer } from '@/ui/toasts/ToastLayer'
import { colors } from '@/ui/tokens'
import { AppErrorBoundary } from './crash/AppErrorBoundary'
import { featureParts } from './featureParts'
import { Root } from './root/Root'
import { reportFirstScreen, reportScreen } from './screenReports'
import { useBackButton } from './useBackButton'

fillShellParts(featureParts)

/** The driver of the end-to-end tests does not see what lies in a window of its own. */
const ToastFrame = LaunchArguments.value().isE2E ? Fragment : ToastLayer

async function startErrorReports() {
  await errorReporter.init()
  errorReporter.startBackgroundTimer()
}

/** Everything that every screen lives in. */
export function App() {
  // Here, above all that can fail, or a failure at the very start would never be reported.
  useEffect(() => void startErrorReports(), [])

  return (
    <GestureHandlerRootView style={styles.window}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <BetweenSystemBars ground={colors['primary-grey']}>
          <QueryClientProvider client={queryClient}>
            <AppErrorBoundary>
              <KeyboardRoot>
                <Screens />
              </KeyboardRoot>
            </AppErrorBoundary>
          </QueryClientProvider>
        </BetweenSystemBars>
        <DialogHost />
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}

function Screens() {
  const theme = useColorScheme() === 'dark' ? DarkTheme : DefaultTheme
  useBackButton()

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      navigationInChildEnabled
      documentTitle={{ enabled: false }}
      onReady={reportFirstScreen}
      onStateChange={reportScreen}
    >
      <BottomSheetModalProvider>
        <Root />
        <ToastFrame>
          <ToastHost />
        </ToastFrame>
        <BottomSheetModalWrapper />
        <DevMenu />
      </BottomSheetModalProvider>
    </NavigationContainer>
  )
}

const styles = StyleSheet.create({ window: { flex: 1 } })
