import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

const intro = () => import('./screens/MagicWalletIntro').then(module => module.MagicWalletIntro)
const backup = () =>
  import('./screens/MagicWalletCloudBackupAndRecovery').then(
    module => module.MagicWalletCloudBackupAndRecovery,
  )

export const walletScreens: ScreenTable = {
  [ROUTES.MAGIC_WALLET_INTRO]: intro,
  [ROUTES.MAGIC_WALLET_EXISTING_USER]: intro,
  [ROUTES.MAGIC_WALLET_CLOUD_BACKUP]: backup,
  [ROUTES.MAGIC_WALLET_CLOUD_RECOVERY]: backup,
  [ROUTES.MAGIC_WALLET_ENTER_BACKUP_PASSWORD]: () =>
    import('./screens/MagicWalletEnterBackupPassword').then(module => module.MagicWalletEnterBackupPassword),
}
