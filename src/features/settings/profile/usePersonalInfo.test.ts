import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useKycStore } from '@/features/kyc/kycStore'
import { usePersonalInfo } from './usePersonalInfo'

vi.mock('@/services/navigation/useOnFocus')

const address = { street: 'Rua Augusta 24', town: 'Lisboa', country: 'PRT' }
const recordOf = (street: string) => ({ stagedData: { fixedInfo: { addresses: [{ ...address, street }] } } })

test.each([null, { status: 'CREATED' as const }])(
  'an address is never corrected in a form that lacks the rest of it',
  first => {
    useKycStore.setState({ userKycInfo: first })
    const { result } = renderHook(() => usePersonalInfo())
    const record = recordOf('Rua Augusta 24')
    act(() => useKycStore.setState({ userKycInfo: record }))
    expect(result.current.profile).toMatchObject({ street: 'Rua Augusta 24', city: 'Lisboa' })

    // What was just corrected stays, whatever an older answer says.
    act(() =>
      result.current.onSaved('address', { ...result.current.profile, street: 'Rua Augusta 25' }, record),
    )
    act(() => useKycStore.setState({ userKycInfo: recordOf('Rua Augusta 1') }))
    expect(result.current.profile.street).toBe('Rua Augusta 25')
  },
)
