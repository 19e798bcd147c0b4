import { StackActions } from '@react-navigation/native'
import { lock } from '@/services/session/lock'
import { navigate } from './navigate'
import { navigationRef } from './navigationRef'
import type { RouteStep } from './routeParams'
import type { RouteName } from './routes'

/** In milliseconds. After this time a pop counts as done, even if the navigator has not reported its end. */
const POP_LIMIT = 3000

/** The state of the outermost stack. The functions below don't look into nested navigators, such as the tabs. */
const outermostState = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined)

export const routeExistsInStack = ({ routeName }: { routeName: RouteName }): boolean =>
  outermostState()?.routes.some(({ name }) => name === routeName) ?? false

/** Whether no other screen lies under the current one. Going back would at most select another tab. */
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

/** Closes all screens above the lowest one with this name. Resolves when that screen is in front. */
export const popUntil = ({ targetRouteName }: { targetRouteName: RouteName }): Promise<void> =>
  new Promise((resolve, reject) => {
    lock.run({ kind: 'change' }, () => pop(targetRouteName).then(resolve, reject))
  })

interface PopAndOpen {
  initialRouteName: RouteName
  navigateToRoutes?: RouteStep[]
}

/** Ends a flow: goes back to a screen that is still open, then opens the screens that show the result. */
export function popUntilAndNavigateTo({ initialRouteName, navigateToRoutes = [] }: PopAndOpen): void {
  lock.run({ kind: 'change' }, () => {
    pop(initialRouteName).catch(() => {})
    for (const { name, params } of navigateToRoutes) navigate(name, params)
  })
}
