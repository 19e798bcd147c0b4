import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

export const settingsScreens: ScreenTable = {
  [ROUTES.BASIC_SETTINGS]: () => import('./home/BasicSettings').then(module => module.BasicSettings),
  [ROUTES.SECURITY]: () => import('./security/Security').then(module => module.Security),
  [ROUTES.About]: () => import('./pages/About').then(module => module.About),
  [ROUTES.SOCIAL_MEDIA]: () => import('./pages/SocialMedia').then(module => module.SocialMedia),
  [ROUTES.CloseAccount]: () => import('./pages/CloseAccount').then(module => module.CloseAccount),
  [ROUTES.PERSONAL_INFO]: () => import('./profile/PersonalInfo').then(module => module.PersonalInfo),
  [ROUTES.APP_RATING_QUESTION]: () =>
    import('./rating/AppRatingQuestion').then(module => module.AppRatingQuestion),
  [ROUTES.APP_RATING_FEEDBACK]: () =>
    import('./rating/AppRatingFeedback').then(module => module.AppRatingFeedback),
}
