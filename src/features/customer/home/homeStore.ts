import { createPersistedStore } from '@/services/store/createPersistedStore'
import { calcDesignSize } from '@/ui/tokens'

interface Size {
  height: number
  width: number
}

interface MeasuredComponents {
  header: Size
  tabBar: Size
}

interface HomeState {
  hideTabBar: boolean
  /** Pressed on in the buy screen, or the sell screen, without any identity check so far. */
  firstTimeToBuyFlow: boolean
  firstTimeToSellFlow: boolean
  /** Dims the home and its tab bar. */
  showBlurView: boolean
  /** What a tap on the dimmed part does besides closing the notifications. */
  onBlurViewPress: () => void
  /** The home shows the app's own wallet, else the linked one. */
  zorviWalletModeOn: boolean
  mainComponentsLayout: MeasuredComponents
  setHideTabBar: (hideTabBar: boolean) => void
  setFirstTimeToBuyFlow: (firstTimeToBuyFlow: boolean) => void
  setFirstTimeToSellFlow: (firstTimeToSellFlow: boolean) => void
  setShowBlurView: (showBlurView: boolean) => void
  setOnBlurViewPress: (onBlurViewPress: () => void) => void
  setZorviWalletModeOn: (zorviWalletModeOn: boolean) => void
  setMainComponentsLayout: (component: keyof MeasuredComponents, size: Size) => void
}

/** What is dimmed with the tab bar, while the cards of a home are spread out. */
export const dimmedTabBarHeight = ({ tabBar }: MeasuredComponents) => tabBar.height + calcDesignSize(4)

const unmeasured: Size = { height: 0, width: 0 }

/** What the home tabs, the tab bar and the page header share. */
export const useHomeStore = createPersistedStore<HomeState>()(
  'homeState-storage',
  (set, get) => ({
    hideTabBar: false,
    firstTimeToBuyFlow: false,
    firstTimeToSellFlow: false,
    showBlurView: false,
    onBlurViewPress: () => {},
    zorviWalletModeOn: true,
    mainComponentsLayout: { header: unmeasured, tabBar: unmeasured },
    setHideTabBar: hideTabBar => set({ hideTabBar }),
    setFirstTimeToBuyFlow: firstTimeToBuyFlow => set({ firstTimeToBuyFlow }),
    setFirstTimeToSellFlow: firstTimeToSellFlow => set({ firstTimeToSellFlow }),
    setShowBlurView: showBlurView => set({ showBlurView }),
    setOnBlurViewPress: onBlurViewPress => set({ onBlurViewPress }),
    setZorviWalletModeOn: zorviWalletModeOn => set({ zorviWalletModeOn }),
    setMainComponentsLayout(component, size) {
      const { mainComponentsLayout } = get()
      const { height, width } = mainComponentsLayout[component]
      // A browser tells a page that is covered that it has no size.
      if (size.height === 0 || (size.height === height && size.width === width)) return
      set({ mainComponentsLayout: { ...mainComponentsLayout, [component]: size } })
    },
  }),
  {
    partialize: ({ firstTimeToBuyFlow, firstTimeToSellFlow, mainComponentsLayout }) => ({
      firstTimeToBuyFlow,
      firstTimeToSellFlow,
      mainComponentsLayout,
    }),
  },
)
