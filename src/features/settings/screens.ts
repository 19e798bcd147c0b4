import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

export const settingsScreens: ScreenTable = {
  [ROUTES.APP_RATING_QUESTION]: () =>
    import('./rating/AppRatingQuestion').then(module => module.AppRatingQuestion),
}
