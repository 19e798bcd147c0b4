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
  /** The customer wanted to review a purchase or a sale before any identity check was started. */
  firstTimeToBuyFlow: boolean
  firstTimeToSellFlow: boolean
  /** Whether the header and the tab bar are dimmed, while the payment cards of the Cards tab are spread out. */
  showBlurView: boolean
  /** Runs on a tap on the dimmed header or tab bar. The same tap also closes the notification cards. */
  onBlurViewPress: () => void
  /** True when the home shows the app's own wallet, false when it shows a linked one. */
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

/** The height of the backdrop over the tab bar. The backdrop over the page ends where this one begins. */
export const dimmedTabBarHeight = ({ tabBar }: MeasuredComponents) => tabBar.height + calcDesignSize(4)

const unmeasured: Size = { height: 0, width: 0 }

/** State that the home tabs, the tab bar and the page header share. */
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
      // In a browser a page that another page covers reports a size of 0.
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
