import { get, getList, post, posting } from '@/services/api/requests'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import type { ChallengeProgress, ZorviPass } from './challenges/rewardModel'

export interface ReferralCode {
  code: string
  /** "VALID", or the reason why the code can no longer be used. */
  status: string
  type: 'MULTIPLE_USAGE' | 'SINGLE_USAGE'
}

/** A step that an invited friend has to complete. */
export interface ReferralInstruction {
  icon: string
  title: string
  description: string
}

export interface ReferralInvitee {
  id: string
  name?: string
  phone?: string
  email?: string
  stepsDone: number
  stepsTotal: number
}

/** The request also succeeds if the backend refuses the code. */
export interface RedeemResponse {
  status?: 'INVALID' | (string & {})
}

export const getZorviPasses = () => get<ZorviPass | null>('zorvi-pass')
export const postClaimZorviPass = posting<{ id: ZorviPass['id'] }, unknown>('zorvi-pass/claim')
export const getChallengesProgress = () => getList<ChallengeProgress>('challenge/referral/progress')
export const getReferralCodes = () => getList<ReferralCode>('challenge/referral/codes')
export const getInstructions = () => getList<ReferralInstruction>('challenge/referral/instructions')
export const getReferralInvitees = () =>
  getList<ReferralInvitee>('challenge/referral/invitees').then(invitees =>
    invitees.map(invitee => ({ ...invitee, stepsDone: invitee.stepsDone ?? 0 })),
  )
export const postRedeemCode = posting<{ code: string }, RedeemResponse | null>('challenge/referral/redeem')
export const postSkipReferral = () => post('challenge/referral/eea-ch-phone-skip')
export const postRemindFriend = posting<{ userId: string }, unknown>('challenge/referral/notification/send')

export const useGetReferralCodesApi = createQueryUnit('referralCodes', getReferralCodes, {
  empty: [] as ReferralCode[],
})
export const useGetInstructionsApi = createQueryUnit('referralInstructions', getInstructions, {
  empty: [] as ReferralInstruction[],
})
export const useGetReferralInviteesApi = createQueryUnit('referralInvitees', getReferralInvitees, {
  empty: [] as ReferralInvitee[],
})

/** Cached only while a screen uses it, so that every visit loads the current state. */
const visit = { gcTime: 0, retry: false }
export const useGetZorviPassApi = createQueryUnit('zorviPasses', getZorviPasses, visit)
export const useGetChallengesProgressApi = createQueryUnit('challengesProgress', getChallengesProgress, visit)

export const usePostClaimZorviPassApi = createMutationUnit('claimZorviApi', postClaimZorviPass)
export const usePostRedeemCodeApi = createMutationUnit('redeemCode', postRedeemCode)
export const usePostSkipReferralApi = createMutationUnit('skipReferral', postSkipReferral)
export const usePostRemindFriendApi = createMutationUnit('remindFriend', postRemindFriend)
