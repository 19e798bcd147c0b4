import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { postEditUserDetails } from '@/services/user/userApi'
import { useEditModal } from './useEditModal'
import { usePersonalInfo } from './usePersonalInfo'

vi.mock('@/services/navigation/useOnFocus')
vi.mock('@/services/query/usePollUntilLoaded')
vi.mock('@/services/user/userApi')

const address = { street: 'Rua Augusta 24', town: 'Lisboa', country: 'PRT' }
const recordOf = (changes: object): UserKycInfo => ({
  stagedData: { fixedInfo: { addresses: [{ ...address, ...changes }] } },
})
const receive = (record: UserKycInfo) => act(() => useKycStore.getState().setUserKycInfo(record))

function openAddress() {
  const { result } = renderHook(
    () => {
      const page = usePersonalInfo()
      const { profile, onSaved } = page
      return { page, sheet: useEditModal({ type: 'address', profile, onSaved, onDismiss: () => undefined }) }
    },
    { wrapper: queryWrapper() },
  )
  return result
}

test('an edit made before the latest record has loaded sends no outdated values', async () => {
  useKycStore.setState({ userKycInfo: recordOf({ town: 'Porto' }) })
  const screen = openAddress()
  act(() => screen.current.sheet.setField('streetEdit', 'Rua Augusta 25'))
  receive(recordOf({ postCode: '1100' }))
  expect(screen.current.page.profile).toMatchObject({ street: 'Rua Augusta 24', city: 'Lisboa' })

  vi.mocked(postEditUserDetails).mockResolvedValue(recordOf({ street: 'RUA AUGUSTA 25' }))
  act(() => screen.current.sheet.save())
  await vi.waitFor(() => expect(screen.current.page.profile.street).toBe('Rua Augusta 25'))
  expect(vi.mocked(postEditUserDetails).mock.lastCall?.[0]).toEqual({
    address: { ...address, street: 'Rua Augusta 25', postCode: '1100', subStreet: '', state: '' },
  })

  // The page keeps the customer's spelling until a record arrives with another street.
  receive(recordOf({ street: 'RUA AUGUSTA 25' }))
  expect(screen.current.page.profile.street).toBe('Rua Augusta 25')
  receive(recordOf({ street: 'RUA AUGUSTA 25', town: 'Porto' }))
  expect(screen.current.page.profile).toMatchObject({ street: 'Rua Augusta 25', city: 'Porto' })
  receive(recordOf({ street: 'Rua do Ouro 1' }))
  expect(screen.current.page.profile.street).toBe('Rua do Ouro 1')
})

test('edits that were not saved are gone when the sheet opens again', () => {
  useKycStore.setState({ userKycInfo: recordOf({}) })
  const screen = openAddress()
  act(() => screen.current.sheet.setField('streetEdit', 'Rua Augusta 25'))
  act(() => screen.current.sheet.close())
  expect(screen.current.sheet.form.getValues()).toMatchObject({ streetEdit: 'Rua Augusta 24' })
})
