import Constants from 'expo-constants'
import type { Settings } from './contract'
import { settingsOf, type BuildSettings } from './settingsOf'

export const settings: Settings = settingsOf((Constants.expoConfig?.extra?.settings ?? {}) as BuildSettings)
