import { useHomeStore } from '@/features/customer/home/homeStore'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { useNotificationStore } from '@/features/home/notifications/notificationStore'
import type { InjectedHooks } from '@/ui/layout/injectedHooks'

/**
 * The hooks through which headers and wallet chips of `src/ui/` read data of features, which they can't import.
 * `navigators/Main.tsx` adds the hook for amount cards.
 */
export const featureHooks: Omit<InjectedHooks, 'useAccountOf'> = {
  useUserId: () => useKycStore.use.userKycInfo()?.user?.id,

  useLinkedWallet() {
    const wallet = useWalletStore(state => state.getSelectedWallet())
    const { data: listings } = useWalletInfoAndImages()
    return wallet && { address: wallet.address, imageUrl: getWalletImageUrl(wallet, listings) }
  },

  useNotificationDropdown() {
    const isExpanded = useNotificationStore.use.isDropdownExpanded()
    const setDropdownExpanded = useNotificationStore.use.setDropdownExpanded()
    const dismissAll = useNotificationStore.use.removeAllDismissibleOptions()
    return { isExpanded, collapse: () => setDropdownExpanded(false), dismissAll }
  },

  useDimming: () => ({
    isOn: useHomeStore.use.showBlurView(),
    onPress: useHomeStore.use.onBlurViewPress(),
  }),

  useHeaderLayout() {
    const { header } = useHomeStore.use.mainComponentsLayout()
    const setMainComponentsLayout = useHomeStore.use.setMainComponentsLayout()
    return { layout: header, setLayout: layout => setMainComponentsLayout('header', layout) }
  },
}
