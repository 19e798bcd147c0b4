import { useRoute, type ParamListBase, type TabNavigationState } from '@react-navigation/native'
import { createContext, use, type ComponentType, type ReactNode } from 'react'
import { FadeScreen } from './FadeScreen'

/** Its key. The library's own hook misses a tab that was chosen by a parameter. */
const ChosenTab = createContext<string | undefined>(undefined)

interface TabsLayoutProps {
  state: TabNavigationState<ParamListBase>
  children: ReactNode
}

/** The navigator's layout, which tells the bodies which of them is chosen. */
export const TabsLayout = ({ state, children }: TabsLayoutProps) => (
  <ChosenTab value={state.routes[state.index]?.key}>{children}</ChosenTab>
)

/** A tab starts afresh each time it is chosen, but stays as it is under the screens that it opens. */
export const mountWhileSelected = (Body: ComponentType) =>
  function TabBody() {
    const { key } = useRoute()
    return use(ChosenTab) === key ? (
      <FadeScreen>
        <Body />
      </FadeScreen>
    ) : null
  }
