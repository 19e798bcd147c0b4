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
