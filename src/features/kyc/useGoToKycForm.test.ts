import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { navigate } from '@/services/navigation/navigate'
import { useGoToKycForm } from './useGoToKycForm'

vi.mock('@/services/navigation/navigate', () => ({ navigate: vi.fn() }))

const FORM = ['BASIC_INFO', { flow: 'WEB3_CARD' }]
const STATUS = ['KYC_PROCESSING']

test.each<[UserKycInfo['status'], leadsTo: unknown[]]>([
  [undefined, FORM],
  ['CREATED', FORM],
  ['RETRY', FORM],
  ['IN_REVIEW', STATUS],
  // The form could replace the passed check with one that is not finished.
  ['VERIFIED', STATUS],
])('with the status %s: %j', (status, leadsTo) => {
  vi.mocked(navigate).mockReset()
  useKycStore.setState({ userKycInfo: { status, kycTier: 'TIER_2' }, isFetched: true })
  renderHook(useGoToKycForm).result.current()
  expect(vi.mocked(navigate).mock.calls).toEqual([leadsTo])
})
