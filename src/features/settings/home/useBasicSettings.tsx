import { useEffect, useState } from 'react'
import { formatFullName } from '@/features/auth/formatName'
import { logOut } from '@/features/auth/logOut/logOut'
import { shownPersonalInfo, type KycPersonalInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useMagicWalletBackupAndRecoveryChecker } from '@/features/wallet/backup/useMagicWalletBackupAndRecoveryChecker'
import { showAlert } from '@/platform/dialogs'
import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { isStagingBuild } from '@/platform/settings/stagingBuild'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { goBackThen } from '@/services/navigation/goBackThen'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useGetUserProfileApi } from '@/services/user/profileApi'
import { useUserStore } from '@/services/user/userStore'
import { colorFromString } from '@/ui/format/colorFromString'
import { Badge } from '@/ui/labels/Badge'
import type { ItemsListEntry } from '@/ui/lists/ItemsList'
import { calcDesignSize, colors } from '@/ui/tokens'
import { getAppVersion } from '../appVersion'
import { chevronRight, menuIcon } from '../menuIcon'

const { app_enable_magic_wallet_cloud_backup: BACKUP, app_enable_dev_menu: DEV_MENU } = FEATURE_FLAGS

/** The first of the customer's first names, and the last of their last names. */
export function greetingName({ firstName, lastName }: KycPersonalInfo = {}) {
  if (!firstName || !lastName) return 'Personal details'
  const [first] = firstName.trim().split(/\s+/)
  return formatFullName(`${first} ${lastName.trim().split(/\s+/).at(-1)}`)
}

const BackupBadge = ({ isBackedUp }: { isBackedUp: boolean }) => (
  <Badge
    text={isBackedUp ? 'Backed up' : 'Not backed up'}
    color={isBackedUp ? colors['green-50'] : colors['red-50']}
    backgroundColor={isBackedUp ? colors['green-10'] : colors['red-10']}
    customStyle={{ marginRight: calcDesignSize(8) }}
  />
)

const openProfile = (page: string) => () => void links.open(page).catch(() => undefined)

export function useBasicSettings() {
  const { userKycInfo, fetchKycInfo } = useKycStore()
  const userDetails = useUserStore.use.userDetails()
  const wallet = useMagicWalletStore.use.userMagicWallet()
  const { isEnabled } = useFeatureFlags()
  const backup = useMagicWalletBackupAndRecoveryChecker()
  const avatarUrl = useGetUserProfileApi().data?.avatarUrl
  const [appVersion, setAppVersion] = useState('-.-.-')
  const [isLoggingOut, setIsLoggingOut] = useState(false)

  useEffect(() => {
    void fetchKycInfo()
    getAppVersion().then(setAppVersion, () => undefined)
  }, [fetchKycInfo])

  function confirmLogOut() {
    const startLogOut = () => {
      setIsLoggingOut(true)
      void logOut()
    }
    showAlert(
      'Are you sure you want to logout?',
      'You’ll have to re-enter your PIN to log back in',
      [{ text: 'Cancel' }, { text: ' Logout ', onPress: startLogOut }],
      { cancelable: false },
    )
  }

  const settingsList: ItemsListEntry[] = [
    ...(isEnabled(BACKUP) && wallet?.address
      ? [
          {
            title: 'Zorvi Wallet',
            icon: menuIcon('wallet'),
            rightChild: <BackupBadge isBackedUp={backup.isFullyBackedup} />,
            actionIcon: chevronRight,
            isLoading: backup.walletBackupPasswordStatusIsLoading,
            onPress: () => navigate(ROUTES.MAGIC_WALLET_CLOUD_BACKUP, { presentation: 'modal' }),
          },
        ]
      : []),
    ...(isStagingBuild || isEnabled(DEV_MENU)
      ? [
          {
            title: 'Ziduz Odorid DevMenu',
            icon: menuIcon('bug'),
            onPress: () => navigate(ROUTES.MagicWalletDevMenu),
          },
        ]
      : []),
    {
      title: 'Wallets',
      icon: menuIcon('link'),
      actionIcon: chevronRight,
      onPress: () => navigate(ROUTES.WALLETS_LIST),
    },
    {
      title: 'Account limits',
      icon: menuIcon('trending-up'),
      actionIcon: chevronRight,
      onPress: () => navigate(ROUTES.AccountLimits),
    },
    {
      title: 'Security',
      icon: menuIcon('lock'),
      actionIcon: chevronRight,
      onPress: () => navigate(ROUTES.SECURITY),
    },
    {
      title: 'Legal',
      icon: menuIcon('clipboard-list'),
      actionIcon: chevronRight,
      onPress: () => navigate(ROUTES.About),
    },
  ]
  const socialMediaList: ItemsListEntry[] = [
    {
      title: 'Follow us on X',
      icon: menuIcon('brand-x'),
      actionIcon: chevronRight,
      onPress: openProfile(settings.X_PROFILE_PAGE),
    },
    {
      title: 'All social media',
      icon: menuIcon('globe'),
      actionIcon: chevronRight,
      onPress: () => navigate(ROUTES.SOCIAL_MEDIA),
    },
  ]
  const accountList: ItemsListEntry[] = [
    {
      title: 'Logout',
      icon: menuIcon('log-out'),
      actionIcon: chevronRight,
      isLoading: isLoggingOut,
      onPress: confirmLogOut,
    },
    {
      title: 'Close account',
      icon: menuIcon('circle-x', colors['red-50']),
      actionIcon: chevronRight,
      onPress: () => navigate(ROUTES.CloseAccount),
    },
  ]

  return {
    fullName: greetingName(shownPersonalInfo(userKycInfo)),
    email: userDetails?.email,
    avatarUrl,
    userColor: colorFromString(userKycInfo?.user?.id),
    settingsList,
    socialMediaList,
    accountList,
    appVersion,
    /** Closes the settings first, so that "Back" on the next page does not return to them. */
    onInviteFriendsPressHandler: () => goBackThen(() => navigate(ROUTES.Rewards)),
    onFullNamePressHandler: () => navigate(ROUTES.PERSONAL_INFO),
  }
}
