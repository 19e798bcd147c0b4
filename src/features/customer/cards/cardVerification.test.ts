import { expect, test } from 'vitest'
import type { UserKycInfo } from '../identity/kycModel'
import type { CARD_ONBOARDING_STATUS } from './cardModel'
import { cardKycStatus, isUserKycInReviewForCards } from './cardVerification'

type Status = `${CARD_ONBOARDING_STATUS}` | null

test.each<[UserKycInfo | null, Status, UserKycInfo['status']]>([
  [null, 'APPROVED', undefined],
  [{ status: 'RETRY', kycTier: 'TIER_5' }, 'IN_REVIEW', 'RETRY'],
  // Verified, without an application for a card.
  [{ status: 'VERIFIED', kycTier: 'TIER_2' }, 'NOT_STARTED', 'VERIFIED'],
  // Has applied for a card and isn't verified for it, or the card status hasn't loaded.
  [{ status: 'VERIFIED', kycTier: 'TIER_2' }, null, 'IN_REVIEW'],
  [{ status: 'VERIFIED', kycTier: 'TIER_2' }, 'STARTED', 'IN_REVIEW'],
  [{ status: 'VERIFIED', kycTier: 'TIER_4' }, 'APPROVED', 'IN_REVIEW'],
  [{ status: 'VERIFIED', kycTier: 'TIER_5' }, 'NOT_STARTED', 'IN_REVIEW'],
  [{ status: 'VERIFIED', kycTier: 'TIER_5' }, 'REJECTED', 'IN_REVIEW'],
  [{ status: 'VERIFIED', kycTier: 'TIER_5' }, 'APPROVED', 'VERIFIED'],
])('%j with the card status %s shows as %s', (kyc, status, expected) => {
  expect(cardKycStatus(kyc, status)).toBe(expected)
})

test.each<[UserKycInfo, Status, boolean]>([
  [{ status: 'IN_REVIEW' }, 'STARTED', true],
  [{ status: 'IN_REVIEW' }, 'RETRY', false],
  [{ status: 'IN_REVIEW' }, null, false],
  [{ status: 'VERIFIED', kycTier: 'TIER_5' }, 'IN_REVIEW', true],
  [{ status: 'VERIFIED', kycTier: 'TIER_4' }, 'IN_REVIEW', false],
])('%j with the card status %s is in review for cards: %s', (kyc, status, expected) => {
  expect(isUserKycInReviewForCards(kyc, status)).toBe(expected)
})
