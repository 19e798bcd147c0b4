import type { ComponentType } from 'react'
import type { RouteName } from '@/services/navigation/routes'
import { screens } from '../screens'
import { loadable } from './loadable'
import { ScreenLoading } from './ScreenLoading'
import { UnbuiltScreen } from './UnbuiltScreen'

type Screen = ComponentType & { preload?: () => Promise<unknown> }

const components = new Map<RouteName, Screen>()

function create(route: RouteName): Screen {
  const load = screens[route]
  return load ? loadable(load, ScreenLoading) : UnbuiltScreen
}

/** The component of a route, the same at every call: its code is loaded when it is first drawn. */
export function screenComponent(route: RouteName): Screen {
  const known = components.get(route)
  if (known) return known
  const component = create(route)
  components.set(route, component)
  return component
}
