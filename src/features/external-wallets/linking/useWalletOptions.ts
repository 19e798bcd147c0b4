import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { analytics } from '@/services/analytics/analytics'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { isTrueParam } from './selectWalletParams'

export function useWalletOptions() {
  const { requiredNewWalletFlow } = useRouteParams<'WALLET_OPTIONS'>()
  return {
    headerTitle: 'Select a wallet',
    linkWallet() {
      void analytics.captureEvent({ eventName: 'UseExistingWallet-Clicked' })
      navigate(ROUTES.SELECT_WALLET, { requiredNewWalletFlow: isTrueParam(requiredNewWalletFlow) })
    },
    getWallet() {
      void analytics.captureEvent({ eventName: 'DontHaveWallet-Clicked' })
      links.open(settings.WALLET_DOWNLOAD_PAGE).catch(showError)
    },
  }
}
