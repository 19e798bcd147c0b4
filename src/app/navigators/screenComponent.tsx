import { lazy, Suspense, type ComponentType } from 'react'
import type { RouteName } from '@/services/navigation/routes'
import { screens } from '../screens'
import { ScreenLoading } from './ScreenLoading'
import { UnbuiltScreen } from './UnbuiltScreen'

const components = new Map<RouteName, ComponentType>()

function create(route: RouteName): ComponentType {
  const load = screens[route]
  if (!load) return UnbuiltScreen
  const Screen = lazy(async () => ({ default: await load() }))
  return function LazyScreen() {
    return (
      <Suspense fallback={<ScreenLoading />}>
        <Screen />
      </Suspense>
    )
  }
}

/** The component of a route, the same at every call: its code is loaded when it is first drawn. */
export function screenComponent(route: RouteName): ComponentType {
  const known = components.get(route)
  if (known) return known
  const component = create(route)
  components.set(route, component)
  return component
}
