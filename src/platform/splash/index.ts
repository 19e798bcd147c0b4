import * as SplashScreen from 'expo-splash-screen'

// Without this the system takes the picture away before the first screen is drawn.
SplashScreen.preventAutoHideAsync().catch(() => {})

export const hideSplash = (): void => SplashScreen.hide()
