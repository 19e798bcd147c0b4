import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { CloudBackupRouteParams, EnterBackupPasswordParams } from './backup/backupPages'
import type { MagicWalletIntroParams } from './intro/useMagicWalletIntro'

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    MAGIC_WALLET_INTRO: MagicWalletIntroParams
    MAGIC_WALLET_EXISTING_USER: MagicWalletIntroParams
    MAGIC_WALLET_CLOUD_BACKUP: CloudBackupRouteParams
    MAGIC_WALLET_CLOUD_RECOVERY: CloudBackupRouteParams
    MAGIC_WALLET_ENTER_BACKUP_PASSWORD: EnterBackupPasswordParams
  }
}

const intro = () => import('./intro/MagicWalletIntro').then(module => module.MagicWalletIntro)
const backup = () =>
  import('./backup/MagicWalletCloudBackupAndRecovery').then(
    module => module.MagicWalletCloudBackupAndRecovery,
  )

export const walletScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_INTRO]: intro,
  [ROUTES.MAGIC_WALLET_EXISTING_USER]: intro,
  [ROUTES.MAGIC_WALLET_CLOUD_BACKUP]: backup,
  [ROUTES.MAGIC_WALLET_CLOUD_RECOVERY]: backup,
  [ROUTES.MAGIC_WALLET_ENTER_BACKUP_PASSWORD]: () =>
    import('./backup/MagicWalletEnterBackupPassword').then(module => module.MagicWalletEnterBackupPassword),
}
