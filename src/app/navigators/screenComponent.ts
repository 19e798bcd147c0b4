import type { ComponentType } from 'react'
import type { RouteName } from '@/services/navigation/routes'
import { screens } from '../screens'
import { loadable } from './loadable'
import { ScreenLoading } from './ScreenLoading'

type Screen = ComponentType & { preload?: () => Promise<unknown> }

const components = new Map<RouteName, Screen>()

/** The component for a route. Every call returns the same one. Its code loads when it first renders. */
export function screenComponent(route: RouteName): Screen {
  const existing = components.get(route)
  if (existing) return existing
  const component = loadable(screens[route]!, ScreenLoading)
  components.set(route, component)
  return component
}
