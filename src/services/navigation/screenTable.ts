import type { ComponentType } from 'react'
import type { RouteName } from './routes'

/** Loads the code of a screen when the screen is first opened. */
export type ScreenLoader = () => Promise<ComponentType>

/** The screens of a feature, with the lazy import for each route. */
export type ScreenTable = Partial<Record<RouteName, ScreenLoader>>
