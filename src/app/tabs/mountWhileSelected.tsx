import { useRoute, type ParamListBase, type TabNavigationState } from '@react-navigation/native'
import { createContext, use, type ComponentType, type ReactNode } from 'react'
import { FadeScreen } from './FadeScreen'

/** The key of the selected tab. The library's own hook doesn't notice when a route parameter selects a tab. */
const SelectedTab = createContext<string | undefined>(undefined)

interface TabsLayoutProps {
  state: TabNavigationState<ParamListBase>
  children: ReactNode
}

/** The layout of the tab navigator. It tells `mountWhileSelected` which tab is selected. */
export const TabsLayout = ({ state, children }: TabsLayoutProps) => (
  <SelectedTab value={state.routes[state.index]?.key}>{children}</SelectedTab>
)

/**
 * Mounts the content of a tab when the tab is selected, and unmounts it when another tab is. The content stays mounted
 * while other screens cover the tabs.
 */
export const mountWhileSelected = (Body: ComponentType) =>
  function TabBody() {
    const { key } = useRoute()
    return use(SelectedTab) === key ? (
      <FadeScreen>
        <Body />
      </FadeScreen>
    ) : null
  }
