import { loadAsync } from 'expo-font'
import { Platform } from 'react-native'
import { fonts } from './tokens'

/** Makes the text fonts known. Called once at start; text shows in the system's font until they are there. */
export async function loadFonts() {
  // iOS draws text in its own font.
  if (Platform.OS === 'ios') return
  await loadAsync({
    [fonts.INTER_REGULAR]: require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
    [fonts.INTER_MEDIUM]: require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'),
    [fonts.INTER_SEMI_BOLD]: require('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'),
    [fonts.INTER_BOLD]: require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
  })
}
