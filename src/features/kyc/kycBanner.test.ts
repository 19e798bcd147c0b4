import { expect, test } from 'vitest'
import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { kycBanner } from './kycBanner'

test.each<[UserKycInfo | null, title: string, subtitle?: string]>([
  [null, 'Verify your identity'],
  [{ kycTier: 'TIER_5' }, 'Verify your identity'],
  [{ status: 'NEW' as 'CREATED', kycTier: 'TIER_2' }, 'Verify your identity'],
  [{ status: 'CREATED', kycTier: 'TIER_2' }, 'Verify your identity'],
  [{ status: 'CREATED', kycTier: 'TIER_3' }, 'Finish your verification', 'By quickly proving your address'],
  [{ status: 'CREATED', kycTier: 'TIER_4' }, 'Finish your verification', 'By quickly proving your income'],
  [{ status: 'CREATED', kycTier: 'TIER_5' }, 'Finish your verification', 'By telling us about your income'],
  [{ status: 'VERIFIED', kycTier: 'TIER_4' }, 'Verified and ready'],
  // The separate review for the card is still running.
  [{ status: 'VERIFIED', kycTier: 'TIER_5' }, 'Verifying your identity...'],
  [{ status: 'QUEUED', kycTier: 'TIER_3' }, 'Verifying your identity...'],
  [{ status: 'FAILED', kycTier: 'TIER_5' }, "We couldn't verify you"],
])('the card on the home for %j says "%s"', (kyc, title, subtitle) => {
  expect(kycBanner(kyc)).toMatchObject(subtitle ? { title, subtitle } : { title })
})
