import { Appearance } from 'react-native'
import { createController } from '../controllers/createController'

export type ThemeMode = 'light' | 'dark'

export const LightTheme = {
  accent: '#3396FF',
  foreground1: '#141414',
  foreground2: '#798686',
  foreground3: '#9EA9A9',
  negative: '#F05142',
  background1: '#FFFFFF',
  background2: '#F1F3F3',
  overlayThin: 'rgba(0, 0, 0, 0.1)',
  glass: 'rgb(244, 245, 245)',
  /** The same grey in both themes, for loading spinners. */
  black: '#6C757D',
}

export const DarkTheme: typeof LightTheme = {
  accent: '#47A1FF',
  foreground1: '#E4E7E7',
  foreground2: '#949E9E',
  foreground3: '#6E7777',
  negative: '#F25A67',
  background1: '#141414',
  background2: '#272A2A',
  overlayThin: 'rgba(255, 255, 255, 0.1)',
  glass: 'rgb(39, 42, 42)',
  black: '#6C757D',
}

const systemMode = (): ThemeMode => (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light')

const controller = createController<{ themeMode: ThemeMode; accentColor?: string }>({
  themeMode: systemMode(),
})

/** The modal has its own colours. It follows the light or dark mode of the system, unless the screen sets one. */
export const ThemeCtrl = Object.assign(controller, {
  setThemeMode: (themeMode: ThemeMode = systemMode()) => controller.set({ themeMode }),
  setAccentColor: (accentColor?: string) => controller.set({ accentColor }),
})

export function useTheme() {
  const { themeMode, accentColor } = ThemeCtrl.useSnapshot()
  const theme = themeMode === 'dark' ? DarkTheme : LightTheme
  return accentColor ? { ...theme, accent: accentColor } : theme
}
