import type { ScreenTable } from '@/services/navigation/screenTable'

/** Every finished screen of the app: each feature lists its own, the navigators register from here. */
export const screens: ScreenTable = {}
