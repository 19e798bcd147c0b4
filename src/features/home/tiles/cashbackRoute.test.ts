import { expect, test } from 'vitest'
import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { cashbackRoute } from './cashbackRoute'

const verified = {
  kyc: { kycTier: 'TIER_5', status: 'VERIFIED' } as UserKycInfo,
  cardStatus: 'APPROVED',
} as const
const inReview = { ...verified, cardStatus: 'IN_REVIEW' } as const
const customer = {
  hasCard: false,
  isCardFeatureAllowed: true,
  kyc: null,
  cardStatus: null,
  hasSeenStories: true,
}

test.each<[string, Partial<Parameters<typeof cashbackRoute>[0]>, string]>([
  [
    'has a card, whatever is allowed',
    { hasCard: true, isCardFeatureAllowed: false },
    'MAGIC_WALLET_CASHBACK',
  ],
  ['may not have one', { isCardFeatureAllowed: false }, 'FEATURE_RESTRICTION'],
  ['verified without a card', verified, 'ORDER_CARD'],
  ['has not seen the stories', { hasSeenStories: false }, 'CARD_STORIES'],
  ['in review', inReview, 'KYC_PROCESSING'],
  ['nothing begun', {}, 'KYC_EXPLANATION'],
])('%s', (_, change, route) => {
  expect(cashbackRoute({ ...customer, ...change })).toBe(route)
})
