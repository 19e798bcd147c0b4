import {
  autoBuyWalletOf,
  useAutobuyStore,
  useGetUserAutoBuyConfig,
  type AutoBuyConfig,
} from '@/features/buy/recurring/autoBuy'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { showError } from '@/services/messageSheet/showError'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { errorAlert } from '@/ui/toasts/toasts'
import { buttonIcon } from '@/ui/primitives/buttonIcon'

/** Opens the customer's recurring buy, or the introduction if there is none. */
export function useRecurringBuy() {
  const { isEnabled } = useFeatureFlags()
  const { navigate } = useScreenNavigation()
  const { refetch, isFetching } = useGetUserAutoBuyConfig({ enabled: false, onErrorHandler: showError })

  function open(config: AutoBuyConfig | null) {
    useAutobuyStore.getState().setAutobuySelectedWallet(autoBuyWalletOf(config?.wallet))
    if (config?.hasBeenChanged) navigate(ROUTES.AutoBuy, { autoBuyConfigData: config, status: 'DETAILS' })
    else navigate(ROUTES.AutoBuyOnboarding)
  }

  async function onPress() {
    if (!isEnabled(FEATURE_FLAGS.app_enable_auto_buy)) return errorAlert('Coming soon', buttonIcon('info'))
    const { data, isError } = await refetch()
    // After an error the customer may have a recurring buy. Opening the introduction could make them replace it.
    if (data || !isError) open(data ?? null)
  }

  return { onPress, isLoading: isFetching }
}
