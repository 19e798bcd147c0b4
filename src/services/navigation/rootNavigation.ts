import { StackActions } from '@react-navigation/native'
import { lock } from '@/services/session/lock'
import { navigate } from './navigate'
import { navigationRef } from './navigationRef'
import type { RouteStep } from './routeParams'
import type { RouteName } from './routes'

/** A pop that has not come to its end by then counts as done. */
const POP_LIMIT = 3000

/** The stack on screen. What lies inside its routes (tabs, the settings modal's own stack) is not searched. */
const outermostState = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined)

export const routeExistsInStack = ({ routeName }: { routeName: RouteName }): boolean =>
  outermostState()?.routes.some(({ name }) => name === routeName) ?? false

/** Nothing lies under the screen in front: a step back would at most choose another tab. */
export const isLowestInFront = (): boolean => outermostState()?.index === 0

function pop(targetRouteName: RouteName): Promise<void> {
  const state = outermostState()
  const target = state?.routes.findIndex(({ name }) => name === targetRouteName) ?? -1
  if (!state || target < 0 || target >= state.index) return Promise.resolve()

  return new Promise((resolve, reject) => {
    const end = (settle: () => void) => {
      stopListening()
      clearTimeout(limit)
      settle()
    }
    const stopListening = navigationRef.addListener('state', () => {
      if (outermostState()?.index === target) end(resolve)
    })
    const limit = setTimeout(() => end(resolve), POP_LIMIT)
    try {
      navigationRef.dispatch({ ...StackActions.pop(state.index - target), target: state.key })
    } catch (error) {
      end(() => reject(error))
    }
  })
}

/** Removes every screen above the lowest one of that name. Done when it is on top. */
export const popUntil = ({ targetRouteName }: { targetRouteName: RouteName }): Promise<void> =>
  new Promise((resolve, reject) => {
    lock.run({ kind: 'change' }, () => pop(targetRouteName).then(resolve, reject))
  })

interface PopAndOpen {
  initialRouteName: RouteName
  navigateToRoutes?: RouteStep[]
}

/** Ends a flow: back to a known screen, and on to what the flow has led to. */
export function popUntilAndNavigateTo({ initialRouteName, navigateToRoutes = [] }: PopAndOpen): void {
  lock.run({ kind: 'change' }, () => {
    pop(initialRouteName).catch(() => {})
    for (const { name, params } of navigateToRoutes) navigate(name, params)
  })
}
