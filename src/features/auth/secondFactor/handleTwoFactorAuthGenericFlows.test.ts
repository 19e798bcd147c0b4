import { act, renderHook } from '@testing-library/react'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { ApiError } from '@/services/api/apiError'
import { zorviApi } from '@/services/api/zorviApi'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { goBack, navigate } from '@/services/navigation/navigate'
import { pageUnderLogin } from '@/services/navigation/pinScreen'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { storedLogin } from '../login/storedLogin'
import { createTwoFactorMutationUnit } from './createTwoFactorMutationUnit'
import { handleTwoFactorAuthGenericFlows, type SecondFactorActions } from './handleTwoFactorAuthGenericFlows'

vi.mock('@/services/navigation/navigate')
vi.mock('@/services/navigation/pinScreen', async original => ({
  ...(await original<typeof import('@/services/navigation/pinScreen')>()),
  pageUnderLogin: vi.fn(),
}))
vi.mock('@/services/api/zorviApi', async original => ({
  ...(await original<typeof import('@/services/api/zorviApi')>()),
  zorviApi: vi.fn(),
}))

const post = vi.fn()
const handlers = {
  onSuccessHandler: vi.fn(),
  onErrorHandler: vi.fn(),
  onTwoFactorAuthErrorHandler: vi.fn(),
}

const refusal = (kind: string, url = 'cards/unfreeze', reqData: object = { id: '1' }) =>
  ({
    reqData,
    isTwoFactorAuthGenericFlow: true,
    twoFactorAuthGenericType: kind,
    failedConfig: { baseUrl: 'https://cds/', url, method: 'post', headers: {} },
  }) as ApiError

/** Handles a refused request and returns the parameters of the screen that opens. */
function refuse(error: ApiError): SecondFactorActions {
  handleTwoFactorAuthGenericFlows({ error, ...handlers })
  return vi.mocked(navigate).mock.lastCall?.[1] as unknown as SecondFactorActions
}

const shownError = () => {
  const shown = useBottomSheetModal.getState().isVisibleWithContent
  return shown ? shown.subMessage : undefined
}

beforeEach(() => {
  vi.clearAllMocks()
  useBottomSheetModal.getState().resetIsVisibleWithContent()
  vi.mocked(zorviApi).mockReturnValue({ post } as never)
  post.mockResolvedValue({ data: { data: 'done' } })
})

describe('a request that needs a second factor', () => {
  it('is sent again to the same URL, with the factor and the same body', async () => {
    await refuse(refusal('EMAIL')).onTokenReceived('link-token')
    const twoFactorAuthGenericHeaders = { 'X-Two-Factor-Type': 'EMAIL', 'X-Two-Factor-Token': 'link-token' }
    expect(zorviApi).toHaveBeenCalledExactlyOnceWith({ twoFactorAuthGenericHeaders })
    expect(post).toHaveBeenCalledExactlyOnceWith('cards/unfreeze', { id: '1' }, { baseURL: 'https://cds/' })
    expect(handlers.onSuccessHandler).toHaveBeenCalledExactlyOnceWith('done')
  })

  it.each(['accepted', 'refused'])('is loading again until it is %s with its factor', async outcome => {
    const useUnit = createTwoFactorMutationUnit('unfreeze', () => Promise.reject(refusal('PIN_CODE')))
    const { result } = renderHook(() => useUnit(handlers), { wrapper: queryWrapper() })
    act(() => result.current.unfreeze())
    await vi.waitFor(() => expect(navigate).toHaveBeenCalled())
    await vi.waitFor(() => expect(result.current.isLoading).toBe(false))

    let respond = () => {}
    post.mockImplementationOnce(
      () =>
        new Promise((resolve, reject) => {
          respond = () => (outcome === 'accepted' ? resolve({ data: {} }) : reject({ reqData: {} }))
        }),
    )
    const actions = vi.mocked(navigate).mock.lastCall?.[1] as unknown as SecondFactorActions
    act(() => void actions.onCodeEntered('111111'))
    expect(result.current.isLoading).toBe(true)
    respond()
    await vi.waitFor(() => expect(result.current.isLoading).toBe(false))
  })

  it('succeeds once, whatever codes, links and resends follow', async () => {
    const { onCodeEntered, onTokenReceived, onResendCode } = refuse(refusal('EMAIL'))
    await Promise.all([onCodeEntered('111111'), onCodeEntered('222222'), onTokenReceived('link')])
    await Promise.all([onCodeEntered('333333'), onResendCode()])
    expect(post).toHaveBeenCalledOnce()
    expect(handlers.onSuccessHandler).toHaveBeenCalledOnce()
  })

  it('gets its own screen, even while the screen of another request is open', () => {
    const ids = ['EMAIL', 'EMAIL', 'PIN_CODE', 'PIN_CODE'].map(kind => {
      refuse(refusal(kind))
      return vi.mocked(navigate).mock.lastCall?.[1]?.id
    })
    expect(new Set(ids).size).toBe(4)
  })

  it('can be confirmed after a wrong code', async () => {
    post.mockRejectedValueOnce({ message: 'Wrong code', reqData: {} })
    const { onCodeEntered } = refuse(refusal('PIN_CODE'))
    await onCodeEntered('000000')
    expect(handlers.onTwoFactorAuthErrorHandler).toHaveBeenCalledOnce()
    expect(shownError()).toBe('Wrong code')
    await onCodeEntered('123456')
    expect(handlers.onSuccessHandler).toHaveBeenCalledOnce()
    expect(handlers.onErrorHandler).not.toHaveBeenCalled()
  })

  it('treats a second refusal of a resend as a sent email, and anything else as an error', async () => {
    const { onResendCode } = refuse(refusal('EMAIL'))
    post.mockRejectedValueOnce(refusal('EMAIL'))
    expect(await onResendCode()).toBe(true)
    expect(shownError()).toBeUndefined()
    post.mockRejectedValueOnce({ reqData: {} })
    expect(await onResendCode()).toBe(false)
    expect(shownError()).toBe('Something went wrong')
  })

  it('can succeed without data, unless it builds an operation to sign', async () => {
    post.mockResolvedValue({ data: {} })
    await refuse(refusal('EMAIL')).onCodeEntered('123456')
    expect(handlers.onSuccessHandler).toHaveBeenCalledOnce()

    await refuse(refusal('EMAIL', 'magic-wallet/build-magic-transfer')).onCodeEntered('123456')
    expect(handlers.onSuccessHandler).toHaveBeenCalledOnce()
    expect(handlers.onTwoFactorAuthErrorHandler).toHaveBeenCalledOnce()
  })

  it.each([
    ['a PIN', 'PIN_CODE', ['BASIC_SETTINGS', 'SECURITY', 'SetPin'], 'BASIC_SETTINGS'],
    ['a mailed code', 'EMAIL', ['BASIC_SETTINGS', 'SECURITY', 'SetPin', 'VerifyEmail'], 'SECURITY'],
    ['a PIN, after the customer has left', 'PIN_CODE', ['BASIC_SETTINGS', 'SECURITY'], 'SECURITY'],
  ])('leads back to the settings when the PIN was changed with %s', async (_, kind, pages, last) => {
    storedLogin.setPin('111111')
    const change = refusal(kind, 'auth/pin/change', { oldPin: '111111', newPin: '222222' })
    const { onCodeEntered } = refuse(change)
    const params = vi.mocked(navigate).mock.lastCall?.[1]
    vi.mocked(pageUnderLogin).mockImplementation(() => ({ key: '', name: pages.at(-1)!, params }))
    vi.mocked(goBack).mockImplementation(() => void pages.pop())

    await onCodeEntered('111111')
    expect([storedLogin.pin(), pages.at(-1)]).toEqual(['222222', last])
  })

  it.each([refusal('SMS'), { reqData: {}, message: 'No money' }])(
    'leaves other failures to the caller',
    error => {
      handleTwoFactorAuthGenericFlows({ error, ...handlers })
      expect(navigate).not.toHaveBeenCalled()
      expect(handlers.onErrorHandler).toHaveBeenCalledExactlyOnceWith(error)
    },
  )
})
