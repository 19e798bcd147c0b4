import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { logger } from '@/services/log/logger'
import { useGetWalletBackupPasswordStatus } from '../walletUnits'
import { isICloud } from './cloudDrive'

const RETRY_INTERVAL = 5000

/** Whether the backup password is safe: in the customer's cloud drive, and confirmed from the e-mail. */
export function useMagicWalletBackupAndRecoveryChecker() {
  const flags = useFeatureFlags()
  const isOffered = flags.isEnabled(FEATURE_FLAGS.app_enable_magic_wallet_cloud_backup)
  const { data, isLoading, isFetched } = useGetWalletBackupPasswordStatus({
    enabled: isOffered,
    refetchInterval: status => status === undefined && RETRY_INTERVAL,
    onErrorHandler: error => logger.error('Error fetching wallet backup password status', { error }),
  })

  const isStoredInCloud = isICloud ? data?.passwordStoredInICloud : data?.passwordStoredInGoogleCloud
  const passwordInEmailConfirmed = data?.passwordInEmailConfirmed
  const isFullyBackedup = Boolean(isStoredInCloud && passwordInEmailConfirmed)

  return {
    /** As long as this is false, the app can't say that a backup is missing. */
    isStatusLoaded: isOffered ? data !== undefined : !flags.isLoading,
    isStoredInCloud,
    passwordInEmailConfirmed,
    isFullyBackedup,
    showBackupBanner: isFetched && !isFullyBackedup,
    /** True during the first load only, so that a refetch doesn't block the screens that wait for the status. */
    walletBackupPasswordStatusIsLoading: isLoading && !isFetched,
    walletBackupPasswordStatusIsFetched: isFetched,
  }
}

export default useMagicWalletBackupAndRecoveryChecker
