import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import type { ReferralCode, ReferralInvitee } from './referralsApi'
import type { ProductId } from './waitlist/waitlistApi'
import type { WaitListFlowsEnum } from './waitlist/waitlistFlows'

export interface EarlyAccessParams {
  headerTitle: string
  subTitle?: string
  description: string
  image: string | null
  backgroundImage: string
  productId: ProductId
  /** The customer's place in the queue, or 0 if it is unknown. */
  counter: number
  leftButtonProps: PageLayoutButtonProps
  rightButtonProps: PageLayoutButtonProps
}

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    Waitlist: { flow?: `${WaitListFlowsEnum}` }
    EarlyAccess: EarlyAccessParams
    WhiteList: { userStatus?: string }
    ReferralsList: { prevRightButtonProps?: PageLayoutButtonProps }
    ProgressOfReferral: { item: ReferralInvitee }
    InviteFriendsCode: {
      multiUsageReferralCode?: ReferralCode[]
      singleUsageReferralCode?: ReferralCode[]
      /** For each type of code, a badge beside the codes that can still be used. */
      referralCodeBadge?: Partial<Record<ReferralCode['type'], React.ReactNode>>
    }
  }
}

export const rewardsScreens: ScreenTable = {
  [ROUTES.Waitlist]: () => import('./waitlist/Waitlist').then(module => module.Waitlist),
  [ROUTES.EarlyAccess]: () => import('./waitlist/EarlyAccess').then(module => module.EarlyAccess),
  [ROUTES.WhiteList]: () => import('./gates/WhiteList').then(module => module.WhiteList),
  [ROUTES.EEA_WHITE_LIST]: () => import('./gates/EeaWhiteList').then(module => module.EeaWhiteList),
  [ROUTES.Rewards]: () => import('./challenges/Rewards').then(module => module.Rewards),
  [ROUTES.YourRewards]: () => import('./challenges/YourRewards').then(module => module.YourRewards),
  [ROUTES.InviteFriends]: () => import('./friends/InviteFriends').then(module => module.InviteFriends),
  [ROUTES.ReferralsList]: () => import('./friends/ReferralsList').then(module => module.ReferralsList),
  [ROUTES.ProgressOfReferral]: () =>
    import('./friends/ProgressOfReferral').then(module => module.ProgressOfReferral),
  [ROUTES.InviteFriendsCode]: () =>
    import('./friends/InviteFriendsCode').then(module => module.InviteFriendsCode),
}
