import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { colors } from '@/ui/tokens'

/** Of every stack: screens draw their own headers, on one ground whatever the system's colour scheme. */
export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: colors['primary-grey'] },
}
