import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { storedLogin } from '@/features/auth/login/storedLogin'
import { navigate } from '@/services/navigation/navigate'
import { updateParams } from '@/services/navigation/updateParams'
import { usePinChange } from './usePinChange'

const unit = vi.hoisted(() => ({ isLoading: false, changePin: vi.fn(), succeed: () => undefined as unknown }))
vi.mock('@/services/navigation/navigate')
vi.mock('@/services/navigation/updateParams')
vi.mock('@/features/auth/secondFactor/changePinApi', () => ({
  useChangePinApi({ onSuccessHandler }: { onSuccessHandler: () => unknown }) {
    unit.succeed = onSuccessHandler
    return { changePin: unit.changePin, isLoading: unit.isLoading }
  },
}))

interface Page {
  changePinHeaderTitle: string
  isChangePinLoading?: boolean
  onPinEntered: (pin: string) => void
}
const opened = () => (vi.mocked(navigate).mock.lastCall as unknown as [string, { changePinProps: Page }])[1]
const updated = () =>
  (vi.mocked(updateParams).mock.lastCall as unknown as [string, { changePinProps: Page }])[1]

it('starts again with the current PIN after the page was left, and waits for the request still in flight', () => {
  storedLogin.setPin('111111')
  const { result, rerender } = renderHook(() => usePinChange())
  const setLoading = (isLoading: boolean) => {
    unit.isLoading = isLoading
    rerender()
  }

  result.current()
  opened().changePinProps.onPinEntered('111111')
  updated().changePinProps.onPinEntered('222222')
  expect(unit.changePin).toHaveBeenCalledExactlyOnceWith({ oldPin: '111111', newPin: '222222' })
  setLoading(true)
  expect(updated().changePinProps).toMatchObject({
    changePinHeaderTitle: 'Set a new PIN code',
    isChangePinLoading: true,
  })

  const oldPinPage = { changePinHeaderTitle: 'Enter current PIN code' }
  result.current()
  expect(opened().changePinProps).toMatchObject({ ...oldPinPage, isChangePinLoading: true })
  unit.succeed()
  setLoading(false)
  expect(updated().changePinProps).toMatchObject({ ...oldPinPage, isChangePinLoading: false })
  expect(storedLogin.pin()).toBe('222222')
})
