import type { ReactNode } from 'react'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { namedBackButton } from '@/ui/layout/backButton'
import type { ReferralCode } from '../referralsApi'

export type Badges = Partial<Record<string, ReactNode>>

const listOf = (given: unknown): ReferralCode[] => (Array.isArray(given) ? given : [])

/** A link can bring strings in place of all these parameters, so their types are checked. */
export function useInviteFriendsCode() {
  const { multiUsageReferralCode, singleUsageReferralCode, referralCodeBadge } =
    useRouteParams<'InviteFriendsCode'>()
  const badges: Badges = typeof referralCodeBadge === 'object' ? (referralCodeBadge ?? {}) : {}
  return {
    headerTitle: 'Invite codes',
    leftButtonProps: namedBackButton,
    multiUsageReferralCode: listOf(multiUsageReferralCode),
    singleUsageReferralCode: listOf(singleUsageReferralCode),
    referralCodeBadge: badges,
  }
}
