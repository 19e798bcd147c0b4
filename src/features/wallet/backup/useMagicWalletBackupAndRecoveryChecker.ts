import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { logger } from '@/services/log/logger'
import { useGetWalletBackupPasswordStatus } from '../walletUnits'
import { isICloud } from './cloudDrive'

const AGAIN_AFTER = 5000

/** Whether the backup password is safe: in the customer's cloud drive, and confirmed from the e-mail. */
export function useMagicWalletBackupAndRecoveryChecker() {
  const flags = useFeatureFlags()
  const isOffered = flags.isEnabled(FEATURE_FLAGS.app_enable_magic_wallet_cloud_backup)
  const { data, isLoading, isFetched } = useGetWalletBackupPasswordStatus({
    enabled: isOffered,
    refetchInterval: status => status === undefined && AGAIN_AFTER,
    onErrorHandler: error => logger.error('Error fetching wallet backup password status', { error }),
  })

  const isStoredInCloud = isICloud ? data?.passwordStoredInICloud : data?.passwordStoredInGoogleCloud
  const passwordInEmailConfirmed = data?.passwordInEmailConfirmed
  const isFullyBackedup = Boolean(isStoredInCloud && passwordInEmailConfirmed)

  return {
    /** Otherwise nobody can say that there is no backup. */
    isStatusKnown: isOffered ? data !== undefined : flags.isLoaded,
    isStoredInCloud,
    passwordInEmailConfirmed,
    isFullyBackedup,
    showBackupBanner: isFetched && !isFullyBackedup,
    /** The first time alone: whoever waits for it is not held up again. */
    walletBackupPasswordStatusIsLoading: isLoading && !isFetched,
    walletBackupPasswordStatusIsFetched: isFetched,
  }
}

export default useMagicWalletBackupAndRecoveryChecker
