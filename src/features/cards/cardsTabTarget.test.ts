import { expect, test } from 'vitest'
import { ROUTES } from '@/services/navigation/routes'
import { cardsTabTarget, type CardsUser } from './cardsTabTarget'

const holder: CardsUser = {
  isCardFeatureAllowed: true,
  kyc: { kycTier: 'TIER_5', status: 'VERIFIED' },
  cardStatus: 'APPROVED',
  hasSeenStories: true,
  hasNoCard: false,
}

test.each<[string, Partial<CardsUser>, object]>([
  ['a card holder', {}, { name: ROUTES.Cards }],
  ['somebody verified without a card', { hasNoCard: true }, { name: ROUTES.ORDER_CARD }],
  ['somebody who may have none', { isCardFeatureAllowed: false }, { name: ROUTES.FEATURE_RESTRICTION }],
  ['a newcomer', { kyc: null, cardStatus: null, hasSeenStories: false }, { name: ROUTES.CARD_STORIES }],
  [
    'a newcomer who knows the stories',
    { kyc: null, cardStatus: null },
    { name: ROUTES.KYC_EXPLANATION, params: { flow: 'WEB3_CARD' } },
  ],
  [
    'somebody in review',
    { kyc: { status: 'IN_REVIEW' }, cardStatus: 'STARTED' },
    { name: ROUTES.KYC_PROCESSING },
  ],
])('the Cards tab of %s', (_, change, expected) => {
  expect(cardsTabTarget({ ...holder, ...change })).toEqual(expected)
})
