import type { ComponentType } from 'react'
import type { RouteName } from '@/services/navigation/routes'
import { screens } from '../screens'
import { loadable } from './loadable'
import { ScreenLoading } from './ScreenLoading'

type Screen = ComponentType & { preload?: () => Promise<unknown> }

const components = new Map<RouteName, Screen>()

/** The component of a route, the same at every call: its code is loaded when it is first drawn. */
export function screenComponent(route: RouteName): Screen {
  const known = components.get(route)
  if (known) return known
  const component = loadable(screens[route]!, ScreenLoading)
  components.set(route, component)
  return component
}
