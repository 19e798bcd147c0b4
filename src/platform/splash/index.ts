import * as SplashScreen from 'expo-splash-screen'

// Without this, the system hides the splash screen before the first screen is rendered.
SplashScreen.preventAutoHideAsync().catch(() => {})

export const hideSplash = (): void => SplashScreen.hide()
