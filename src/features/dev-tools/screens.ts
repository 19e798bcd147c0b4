import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

export const devToolsScreens: ScreenTable = {
  [ROUTES.MagicWalletDevMenu]: () => import('./MagicWalletDevMenu').then(module => module.MagicWalletDevMenu),
}
