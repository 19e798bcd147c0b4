/*
 * Answers the app's requests about the reward pass, the friend challenges and the referral codes,
 * straight from the sandbox's accounts. Codes are derived from an account's id, and redeeming one
 * writes the inviter's id to `invitedBy` of the account that redeems it. That link is what later
 * puts the account in the inviter's list of friends, and the number of friends in the list with
 * all steps done decides which challenges are unlocked. The handlers change the account objects in
 * place, so the next request sees the result.
 */
import { Hono } from 'hono'
import { object, string } from 'yup'
import type { ChallengeProgress, ZorviPass } from '@/features/rewards/challenges/rewardModel'
import type { ReferralCode, ReferralInstruction, ReferralInvitee } from '@/features/rewards/referralsApi'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, done, notFound, Refusal } from '../core/responses'
import { shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account, Friend } from '../core/state'
import { kycRecord } from './kycCheck'

/**
 * The codes are computed from the order and length of these 32 characters. A change here gives
 * every account new codes, and those stored in `usedCodes` would no longer match.
 */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'

/** The referral codes are worked out from the account's id, so the state stores only which of them were used. */
const codeOf = ({ id }: Account, index: number) =>
  [...id.replace(/-/g, '')]
    .slice(index * 8, index * 8 + 8)
    .map((digit, place) => LETTERS[(parseInt(digit, 16) * 2 + place + index) % LETTERS.length])
    .join('')

/**
 * Each code takes its own eight hex digits of the id: index 0 the digits 0 to 7, index 1 the
 * digits 8 to 15, index 2 the digits 16 to 23. At index 1, the digit `a` in place 3 gives 10 * 2 +
 * 3 + 1 = 24, which is the letter `2`.
 */
const codesOf = (account: Account): ReferralCode[] =>
  (['MULTIPLE_USAGE', 'SINGLE_USAGE', 'SINGLE_USAGE'] as const).map((type, index) => {
    const code = codeOf(account, index)
    // Redeeming stores only codes of type `SINGLE_USAGE` in `usedCodes`, so the first code stays
    // valid for any number of friends.
    return { code, type, status: account.usedCodes?.includes(code) ? 'USED' : 'VALID' }
  })

/**
 * The length of this list is sent as `stepsTotal`, while `stepsDone` counts its own list of
 * conditions. Both need the same number of steps in the same order, or a friend could never be
 * complete.
 */
const INSTRUCTIONS: ReferralInstruction[] = [
  {
    icon: '/cdn/app-images/steps/account.png',
    title: 'Create a Zorvi account',
    description: 'With the link that you send them',
  },
  {
    icon: '/cdn/app-images/steps/wallet.png',
    title: 'Add their wallet',
    description: 'One of their own, or a new one',
  },
  {
    icon: '/cdn/app-images/steps/identity.png',
    title: 'Verify their identity',
    description: 'It takes them about two minutes',
  },
]

/** How many steps the friend has done. A step counts only when all earlier steps are done. */
function stepsDone(friend: Account, now: number) {
  // Each entry must be a real boolean, because `indexOf(false)` compares strictly and would take
  // `undefined` for a step that is done.
  const steps = [
    friend.isEmailVerified,
    !!friend.wallet || friend.linkedWallets.length > 0,
    kycRecord(friend, now)?.status === 'VERIFIED',
  ]
  // The index of the first open step equals the number of steps done before it: `[true, false,
  // true]` gives 1. Without an open step the index is -1, and the full length is returned.
  const open = steps.indexOf(false)
  return open < 0 ? steps.length : open
}

const nameOf = ({ kyc }: Account) => (kyc ? [kyc.info.firstName, kyc.info.lastName].join(' ') : undefined)

/**
 * Joins two sources: accounts that redeemed a code, whose steps are worked out now, and the
 * friends stored with the account, who bring their own `stepsDone`. The latter get their id from
 * their place in the list, so removing one would shift the ids after it.
 */
const invited = (sandbox: Sandbox, account: Account): ReferralInvitee[] => [
  ...sandbox.state.accounts
    .filter(({ invitedBy }) => invitedBy === account.id)
    .map(friend => ({
      id: friend.id,
      name: nameOf(friend),
      phone: friend.phoneNumber,
      email: friend.email,
      stepsDone: stepsDone(friend, sandbox.now()),
      stepsTotal: INSTRUCTIONS.length,
    })),
  ...(account.friends ?? []).map((friend: Friend, index) => ({
    ...friend,
    id: `friend-${index}`,
    stepsTotal: INSTRUCTIONS.length,
  })),
]

const sticker = (name: string) => `/cdn/app-images/rewards/${name}.png`

const passOf = (account: Account): ZorviPass => ({
  id: 'pass-1',
  status: account.hasClaimedPass ? 'CLAIMED' : 'UNCLAIMED',
  title: 'Zorvi Pass',
  subtitle: 'One of the first',
  description: 'For everybody who was there from the start',
  stickerImage: sticker('pass'),
  rotation: -8,
  stickerLevel: 0,
  issuedAmount: 'Free',
  humanReadableEndDate: '',
})

/** The challenges, by the number of friends who have done all their steps. */
function challengesOf(complete: number): ChallengeProgress[] {
  // With two complete friends, the challenges that need one are unlocked and the one that needs
  // three stays locked.
  const unlockedBy = (friends: number) => (complete >= friends ? 'UNLOCKED' : 'LOCKED')
  return [
    {
      id: 1,
      status: unlockedBy(1),
      recurring: true,
      title: 'More cashback',
      subtitle: '+1% for a month',
      description: 'Earn 1% more with every friend who joins',
      prompt: 'Invite a friend',
      stickerImage: sticker('cashback'),
      rotation: 6,
      stickerLevel: Math.max(complete - 1, 0),
      issuedAmount: `${complete}`,
      howItWorks: [
        { icon: 'WAITLIST', title: 'Invite a friend', description: 'They join with your link' },
        { icon: 'CASHBACK', title: 'Earn more', description: 'Your cashback rises by 1% for a month' },
        { icon: 'RECURRING', title: 'Do it again', description: 'Every friend adds another month' },
      ],
    },
    {
      id: 2,
      status: unlockedBy(1),
      recurring: false,
      title: 'First friend',
      subtitle: 'You are not alone',
      description: 'Bring the first of your friends',
      prompt: 'Invite a friend',
      stickerImage: sticker('friend'),
      rotation: -4,
      issuedAmount: '1',
      howItWorks: [{ icon: 'POINTS', title: 'Bring a friend', description: 'One is enough' }],
    },
    {
      id: 3,
      status: unlockedBy(3),
      recurring: false,
      title: 'Metal card',
      subtitle: 'For three friends',
      description: 'Bring three friends before the draw',
      prompt: 'Invite 3 friends',
      stickerImage: sticker('card'),
      rotation: 10,
      stickerLevel: null,
      humanReadableEndDate: '31 Dec',
      howItWorks: [
        { icon: 'CREDIT_CARD', title: 'Win a card', description: 'Of metal, with your name on it' },
        { icon: 'INDEXES', title: 'Three friends', description: 'Each of them verifies their identity' },
      ],
    },
  ]
}

/** The account that a valid referral code belongs to. */
const ownerOfCode = ({ state }: Sandbox, code: string) =>
  state.accounts.find(account =>
    codesOf(account).some(known => known.code === code && known.status === 'VALID'),
  )

/**
 * Changes only accounts on the waitlist. Any other status is kept, so calling it again does
 * nothing.
 */
const letIn = (account: Account) => {
  if (account.status === 'USER_STATUS_WAITLIST') account.status = 'USER_STATUS_ACTIVE'
}

/** The Zorvi Pass, the challenges and the referral codes. */
export function rewardsApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/zorvi-pass', c => respond(c, passOf(accountOf(c, sandbox))))
  api.post('/zorvi-pass/claim', async c => {
    const account = accountOf(c, sandbox)
    const { id } = await bodyOf(c, object({ id: shortText().required() }))
    // The id is compared before the claim is looked at, so a wrong id gets "not found" even when
    // the pass has been claimed.
    if (id !== passOf(account).id) throw notFound('This pass')
    if (account.hasClaimedPass) throw new Refusal(409, 'You have claimed your pass', { code: 'conflict' })
    account.hasClaimedPass = true
    return done(c)
  })

  api.get('/challenge/referral/progress', c => {
    const friends = invited(sandbox, accountOf(c, sandbox))
    return respond(c, challengesOf(friends.filter(friend => friend.stepsDone === friend.stepsTotal).length))
  })
  api.get('/challenge/referral/codes', c => respond(c, codesOf(accountOf(c, sandbox))))
  api.get('/challenge/referral/instructions', c => {
    accountOf(c, sandbox)
    return respond(c, INSTRUCTIONS)
  })
  api.get('/challenge/referral/invitees', c => respond(c, invited(sandbox, accountOf(c, sandbox))))

  api.post('/challenge/referral/redeem', async c => {
    const account = accountOf(c, sandbox)
    // `defined` lets an empty code through validation, so that it reaches the lookup below instead
    // of being refused here.
    const { code } = await bodyOf(c, object({ code: string().max(200).defined() }))
    // When the response was lost, the customer or the browser sends the code again. It must be accepted again.
    const inviter = sandbox.state.accounts.find(({ id }) => id === account.invitedBy)
    // The status is ignored on purpose: a single-use code is `USED` after the first request, and
    // `ownerOfCode` would no longer find it. This check therefore has to come before that lookup.
    const isRepeated = inviter && codesOf(inviter).some(known => known.code === code)
    if (isRepeated) return respond(c, { status: 'VALID' })
    const host = ownerOfCode(sandbox, code)
    // An unknown or used code, the customer's own code, and a second inviter are all answered with
    // `INVALID` in a normal response, not with an error.
    if (!host || host === account || account.invitedBy) return respond(c, { status: 'INVALID' })
    account.invitedBy = host.id
    // The code is sure to be found, because `ownerOfCode` has just matched it among the codes of
    // this host.
    const isForOne = codesOf(host).find(known => known.code === code)!.type === 'SINGLE_USAGE'
    if (isForOne) host.usedCodes = [...(host.usedCodes ?? []), code]
    letIn(account)
    return respond(c, { status: 'VALID' })
  })
  // Lets the customer in without a code. `invitedBy` stays as it is, so a code can still be
  // redeemed later.
  api.post('/challenge/referral/eea-ch-phone-skip', c => {
    letIn(accountOf(c, sandbox))
    return done(c)
  })
  api.post('/challenge/referral/notification/send', async c => {
    const account = accountOf(c, sandbox)
    const { userId } = await bodyOf(c, object({ userId: shortText().required() }))
    // Accepts just the ids that the invitees route hands out to this account, including those like
    // `friend-0`.
    if (!invited(sandbox, account).some(({ id }) => id === userId)) throw notFound('This friend')
    return done(c)
  })
  return api
}
