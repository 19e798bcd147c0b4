import { useEffect } from 'react'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { handleCopy } from '@/ui/helpers/copy'
import type { PageLayoutButtonProps, PageLayoutProps } from '@/ui/layout/pageLayoutProps'
import { errorAlert } from '@/ui/toasts/toasts'
import { WalletQrModalContent } from '../WalletQrModalContent'
import { cloudName, signOutFromGoogle } from './cloudDrive'
import { passwordButton } from './passwordButton'
import { useCloudBackup, type BackupOutcome } from './useCloudBackup'
import { useMagicWalletBackupAndRecoveryChecker } from './useMagicWalletBackupAndRecoveryChecker'
import { usePasswordConfirmation } from './usePasswordConfirmation'
import { useWalletRecovery } from './useWalletRecovery'

/** The wallet's details for the backup screen. */
function useWalletDetails() {
  const userMagicWallet = useMagicWalletStore.use.userMagicWallet()
  const magicWalletSupportedAssets = useMagicWalletStore.use.magicWalletSupportedAssets()
  const { data: chains } = useGetAvailableChains()

  function handleOnQRCodePress() {
    const qrCodeUrl = userMagicWallet?.qrCodeUrl
    if (!qrCodeUrl) return errorAlert('QR Code not available')
    useBottomSheetModal.getState().showModalWithComponent(<WalletQrModalContent qrCodeUrl={qrCodeUrl} />)
  }

  return {
    userMagicWallet,
    magicWalletSupportedAssets,
    walletChainInfo: chains?.find(({ id }) => id === userMagicWallet?.chainId),
    supportedAssetsText: magicWalletSupportedAssets.map(({ symbol }) => symbol).join(', '),
    handleCopy,
    handleOnQRCodePress,
  }
}

/**
 * Everything about the wallet's backup password: writes it to the customer's cloud drive, confirms that the customer
 * has it by e-mail, and recovers the wallet with it on a device that lacks the key share.
 */
export function useMagicWalletCloudBackupAndRecovery(outcome: BackupOutcome = {}) {
  const { presentation, flow } = useRouteParams<'MAGIC_WALLET_CLOUD_BACKUP'>()
  const isModal = presentation === 'modal'
  const isRecoveryFlow = flow === 'recovery'

  const flags = useFeatureFlags()
  const status = useMagicWalletBackupAndRecoveryChecker()
  const isStoredInCloud = Boolean(status.isStoredInCloud)
  const passwordInEmailConfirmed = Boolean(status.passwordInEmailConfirmed)

  const walletDetails = useWalletDetails()
  const confirmPassword = usePasswordConfirmation()
  const { isRecoveryBusy, recover } = useWalletRecovery({ isModal, isStoredInCloud })
  const { isDriveBackupBusy, startBackup, ...backup } = useCloudBackup(outcome)

  useEffect(() => void signOutFromGoogle(), [])

  // Until both have loaded, the app doesn't know that the password is in the cloud drive, and a tap would ask for it. A
  // failed request doesn't keep the button busy.
  const isStatusLoading = flags.isLoading || status.walletBackupPasswordStatusIsLoading

  function rightButtonBasedonStatus(): PageLayoutButtonProps | undefined {
    const nextPresentation = isModal ? 'modal' : undefined
    if (!isStoredInCloud) {
      return {
        text: `Backup to ${cloudName}`,
        ...passwordButton,
        isLoading: isDriveBackupBusy || isStatusLoading,
        onPress: () => void startBackup(nextPresentation),
      }
    }
    if (passwordInEmailConfirmed) return undefined
    return { text: 'Confirm password', onPress: () => confirmPassword(nextPresentation) }
  }

  const footer: PageLayoutProps = isRecoveryFlow
    ? {
        mainButtonProps: {
          text: 'Recover wallet',
          type: 'primary',
          ...passwordButton,
          isLoading: isRecoveryBusy || isStatusLoading,
          onPress: () => void recover(),
        },
      }
    : {
        leftButtonProps: { text: 'Back', onPress: goBack },
        rightButtonProps: rightButtonBasedonStatus(),
      }

  const title = isRecoveryFlow ? 'Recover your Wallet' : 'Zorvi Wallet'
  const pageProps: PageLayoutProps = {
    ...(isModal
      ? { modalProps: { boldHeaderTitle: title, hideCloseButton: isRecoveryFlow } }
      : { headerTitle: title }),
    scrollEnabled: true,
    hideFooterBackground: true,
    ...footer,
  }

  return {
    pageProps,
    ...walletDetails,
    ...backup,
    isModal,
    isRecoveryFlow,
    isStatusLoaded: status.isStatusLoaded,
    isStoredInCloud,
    passwordInEmailConfirmed,
    isFullyBackedup: isStoredInCloud && passwordInEmailConfirmed,
    isPartiallyBackedUp: isStoredInCloud || passwordInEmailConfirmed,
  }
}
