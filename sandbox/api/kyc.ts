/*
 * Serves an account's identity checks, from starting one to reading its result, and the onboarding
 * for the card. Routes that start a check validate their input first, because `startCheck`
 * replaces `account.kyc`. The status in a reply is worked out from that record and the sandbox's
 * clock, so it can change between two requests without a write.
 */
import { Hono } from 'hono'
import { array, object, string } from 'yup'
import { SumsubLevelNameToZorviKycTierMap } from '@/features/customer/identity/kycModel'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, notFound, Refusal } from '../core/responses'
import { oneOf, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { writeToken } from '../core/tokens'
import {
  cardLevelOf,
  cardOnboardingOf,
  kycRecord,
  startCheck,
  startFirstCheck,
  type LevelName,
} from './kycCheck'

const ALLOWANCES = {
  TIER_2: { bankOnRamp: { perMonth: 1000 }, cardOnRamp: { perMonth: 0 } },
  TIER_3: { bankOnRamp: { perMonth: 10_000 }, cardOnRamp: { perMonth: 0 } },
  TIER_4: { bankOnRamp: { perMonth: 50_000 }, cardOnRamp: { perMonth: 0 } },
  TIER_5: { bankOnRamp: { perMonth: 50_000 }, cardOnRamp: { perMonth: 10_000 } },
}

const TOKEN_SECONDS = 600
const GROWN_UP_AT = 18

/**
 * Shared by the first check and the card's onboarding. Exactly one address must be sent, but its
 * fields may be missing; without a street, the address already known is kept.
 */
const person = {
  firstName: shortText().required(),
  lastName: shortText().required(),
  dob: string()
    .matches(/^\d{4}-\d{2}-\d{2}$/)
    .required(),
  country: string().length(3).required(),
  nationality: string().length(3).required(),
  addresses: array(
    object({
      country: shortText(),
      postCode: shortText(),
      town: shortText(),
      street: shortText(),
      state: shortText(),
    }),
  )
    .length(1)
    .required(),
}

function refuseChildren(dob: string, now: number) {
  const birthday = new Date(dob)
  birthday.setFullYear(birthday.getFullYear() + GROWN_UP_AT)
  // Negated so that an invalid date is refused too: 2001-13-01 fits the pattern, but its time is
  // NaN, and a comparison with NaN is false.
  if (!(birthday.getTime() <= now)) throw new Refusal(400, 'You have to be 18 or older to use Zorvi')
}

/**
 * Looks at own keys only, so an inherited name like `toString` does not pass as a level.
 */
const isLevelName = (text: string): text is LevelName => Object.hasOwn(SumsubLevelNameToZorviKycTierMap, text)

export function kycApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/kyc/user', c => respond(c, kycRecord(accountOf(c, sandbox), sandbox.now())))

  api.post('/kyc/start/tier-2', async c => {
    const account = accountOf(c, sandbox)
    const { userInfo } = await bodyOf(c, object({ userInfo: object(person).required() }))
    refuseChildren(userInfo.dob, sandbox.now())
    startFirstCheck(account, userInfo, sandbox.now())
    return respond(c, kycRecord(account, sandbox.now()))
  })

  api.post('/kyc/changeTo/:level', c => {
    const account = accountOf(c, sandbox)
    const level = c.req.param('level')
    if (!isLevelName(level)) throw notFound('This level')
    // Without an earlier record the nationality is undefined, and `tier-5` becomes
    // `tier-5-non-eea-national`.
    const levelName = level === 'tier-5' ? cardLevelOf(account.kyc?.info.nationality) : level
    // The empty info leaves the known personal data in place, so the nationality can still be read
    // afterwards.
    startCheck(account, levelName, {}, sandbox.now())
    const { nationality } = account.kyc?.info ?? {}
    return respond(c, {
      externalUserId: account.id,
      review: { levelName },
      stagedData: { fixedInfo: { nationality } },
    })
  })

  api.get('/kyc/allowances', c => {
    accountOf(c, sandbox)
    return respond(c, ALLOWANCES)
  })

  api.post('/kyc/access-token', async c => {
    const { id } = accountOf(c, sandbox)
    // The body is checked for its shape only; the token is made out to the requesting account, not
    // to the id sent.
    await bodyOf(c, object({ externalUserId: shortText(), levelName: shortText() }))
    // The clock counts milliseconds and `exp` seconds: at 1,000,500 the token expires at 1000 +
    // 600 = 1600.
    const exp = Math.floor(sandbox.now() / 1000) + TOKEN_SECONDS
    return respond(c, { token: writeToken({ use: 'identity-check', sub: id, exp }, sandbox.state.secret) })
  })

  api.post('/cards/onboard', async c => {
    const account = accountOf(c, sandbox)
    const more = { tin: shortText(), gender: oneOf('M', 'F'), placeOfBirth: shortText() }
    const { userInfo } = await bodyOf(c, object({ userInfo: object({ ...person, ...more }).required() }))
    refuseChildren(userInfo.dob, sandbox.now())
    // The level follows the nationality just submitted, not the one on record.
    startCheck(account, cardLevelOf(userInfo.nationality), userInfo, sandbox.now())
    return respond(c, kycRecord(account, sandbox.now()))
  })

  api.get('/cards/onboarding-status', c =>
    respond(c, { status: cardOnboardingOf(accountOf(c, sandbox), sandbox.now()) }),
  )
  return api
}
