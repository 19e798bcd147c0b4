import { useState } from 'react'
import { useBiometrics } from '@/features/auth/biometrics'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { goHome } from '@/services/navigation/goHome'
import { goBack, replace } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { cloudName, storedInCloud } from '../backup/cloudDrive'
import { useMagicWalletCloudBackupAndRecovery } from '../backup/useMagicWalletCloudBackupAndRecovery'
import { CreationProgress } from '../setup/CreationProgress'
import { useMagicWallet } from '../useMagicWallet'
import { postUpdateUserBackupPasswordInCloud } from '../walletApi'
import { linkWalletsPage, walletPage } from './introPages'
import { styles } from './MagicWalletIntro.styles'
import { useCreatedSheet } from './useCreatedSheet'

export interface MagicWalletIntroParams {
  /** "existingUser" opens a modal that closes once the wallet exists. */
  flow?: string
  /** Opens the page that invites the customer to link wallets of other apps. */
  connectExternalWalletEnabled?: boolean
  isTopUpFlow?: boolean
}

const SkipButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable hitSlop={15} style={styles.skip} onPress={onPress} testID="skip-link-wallets">
    <Text size={17} color={colors['blue-50']}>
      Skip
    </Text>
    <Icon name="chevron-right" size={calcDesignSize(12)} color={colors['blue-50']} />
  </Touchable>
)

/**
 * Writes the password of a new wallet to the cloud drive. Calls `leave` afterwards, even if the biometric check has
 * failed or the file could not be written. The page stays open if the sign-in to the drive fails, or if the backend
 * can't be told about the backup.
 */
function useFirstBackup(leave: () => unknown) {
  const onFailedBackup = () => {
    showError('Failed to create backup')
    leave()
  }
  const { isCloudAvailable, handleBackupOnCloud } = useMagicWalletCloudBackupAndRecovery({
    onFailedBackup,
    onSuccessfulBackup: async () => {
      await postUpdateUserBackupPasswordInCloud(storedInCloud)
      useBottomSheetModal.getState().showModalWithMessage({
        type: 'success',
        message: `Backed up to ${cloudName}`,
        subMessage: `Your recovery password is now backed up to ${cloudName}`,
      })
      leave()
    },
  })
  const { isBiometricsEnabled, prompt } = useBiometrics({
    onSuccess: () => handleBackupOnCloud(),
    onError: onFailedBackup,
  })
  return {
    isCloudAvailable,
    startBackup: () => (isBiometricsEnabled ? prompt() : handleBackupOnCloud()),
  }
}

export function useMagicWalletIntro() {
  const { flow, connectExternalWalletEnabled, isTopUpFlow } = useRouteParams<'MAGIC_WALLET_INTRO'>()
  const isExistingUserFlow = flow === 'existingUser'
  const { goBack: close } = useScreenNavigation()
  const isSignedIn = useAuthenticationStore.use.isSignedIn()
  const [isWalletDone, setIsWalletDone] = useState(false)
  // A link passes this parameter as a string.
  const isOpenedToLink = String(connectExternalWalletEnabled) === 'true'
  const isLinkingWallets = isOpenedToLink || isWalletDone
  const { isLoading, isCreated, walletCreationProgress, progressAnimation, handleCreateWallet } =
    useMagicWallet()

  const backup = useFirstBackup(() => {
    if (!isExistingUserFlow) setIsWalletDone(true)
    close()
  })

  useCreatedSheet({
    ...backup,
    isCreated,
    leave: () => (isExistingUserFlow ? close() : setIsWalletDone(true)),
  })

  function createWallet() {
    useBottomSheetModal.getState().showModalWithMessage({
      disableTimer: true,
      hideCloseButton: true,
      customChildren: (
        <CreationProgress
          progress={progressAnimation}
          loadingText={walletCreationProgress.loadingText}
          text={'This should take only a few\n  seconds'}
        />
      ),
    })
    void handleCreateWallet()
  }

  const linkWallet = () =>
    replace(ROUTES.SELECT_WALLET, {
      customGoBack: goHome,
      ...(isSignedIn && { requiredNewWalletFlow: true }),
      isTopUpFlow,
    })

  const page = isLinkingWallets ? linkWalletsPage : walletPage
  const mainButtonProps: PageLayoutButtonProps = {
    type: 'primary',
    text: isLinkingWallets ? 'Link wallet' : 'Continue',
    rightIcon: buttonIcon(isLinkingWallets ? 'link' : 'arrow-right'),
    isLoading,
    onPress: isLinkingWallets ? linkWallet : createWallet,
  }

  return {
    headerTitle: page.title,
    mainButtonProps,
    isExistingUserFlow,
    list: page.features,
    imageDetails: page.image,
    headline: page.headline,
    subheadline: page.subheadline,
    headerRightChild: isLinkingWallets ? (
      <SkipButton onPress={isOpenedToLink ? goBack : goHome} />
    ) : undefined,
    progressAnimation,
  }
}
