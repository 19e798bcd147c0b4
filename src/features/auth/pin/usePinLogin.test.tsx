import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { postLoginUser } from '../authApi'
import { usePinLogin } from './usePinLogin'

vi.mock('../authApi')

const onSuccess = vi.fn()
const answers: (() => void)[] = []
const wrapper = queryWrapper()

const open = () =>
  renderHook(
    () =>
      usePinLogin({ credentials: () => ({ email: 'ana@example.com' }), mayUseStoredPin: true, onSuccess }),
    { wrapper },
  )

/** Types a PIN and waits until it has been sent. */
async function type({ result }: ReturnType<typeof open>, pin: string) {
  const sent = answers.length
  act(() => result.current.enterPin(pin))
  await waitFor(() => expect(answers).toHaveLength(sent + 1))
}

beforeEach(() => {
  vi.clearAllMocks()
  answers.length = 0
  vi.mocked(postLoginUser).mockImplementation(
    () => new Promise(resolve => answers.push(() => resolve({ data: { token: 't', refreshToken: 'r' } }))),
  )
})

it('goes on once, also when the PIN was typed again before the answer', async () => {
  const screen = open()
  await type(screen, '258000')
  await type(screen, '258000')
  await act(async () => answers.forEach(answer => answer()))
  expect(onSuccess).toHaveBeenCalledOnce()
})

it('does nothing more once the screen has been left', async () => {
  const screen = open()
  await type(screen, '258000')
  screen.unmount()
  await act(async () => answers[0]!())
  expect(onSuccess).not.toHaveBeenCalled()
})

it('locks nobody out whose right PIN met no network, and still locks after three refusals', async () => {
  const refusal = { reqData: {}, statusCode: 401, message: 'Wrong PIN' }
  const noNetwork = { reqData: {} }
  const { result } = open()
  async function enter(error: object) {
    vi.mocked(postLoginUser).mockRejectedValueOnce(error)
    await act(async () => result.current.enterPin('258000'))
    await waitFor(() => expect(result.current.loginLoading).toBe(false))
  }
  for (let times = 0; times < 4; times++) await enter(noNetwork)
  await enter(refusal)
  // A 4xx response counts as a refusal, even without the error body of the backend.
  await enter({ reqData: {}, statusCode: 401 })
  await enter(noNetwork)
  expect(result.current.countDown).toBe(0)
  await enter(refusal)
  expect(result.current.countDown).toBeGreaterThan(290)

  const sent = vi.mocked(postLoginUser).mock.calls.length
  await act(async () => result.current.enterPin('258000'))
  expect(postLoginUser).toHaveBeenCalledTimes(sent)
})

it('ends the lock when the PIN was right and only the customer’s details could not be read', async () => {
  onSuccess.mockRejectedValue({ reqData: {} })
  const screen = open()
  for (let times = 0; times < 3; times++) await type(screen, '258000')
  expect(screen.result.current.countDown).toBeGreaterThan(290)
  await act(async () => answers[2]!())
  expect(screen.result.current.countDown).toBe(0)
})
