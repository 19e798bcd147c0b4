import type { ComponentType } from 'react'
import type { RouteName } from './routes'

/** A screen's module is loaded when the screen is first opened. */
export type ScreenLoader = () => Promise<ComponentType>

/** What each feature lists of its own: route name to lazy import. */
export type ScreenTable = Partial<Record<RouteName, ScreenLoader>>
