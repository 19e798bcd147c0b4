import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { loadSolana } from '@/platform/solana'
import { useDeeplinkStore } from '@/services/links/deeplinkStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { usePhantomButton } from './usePhantomButton'

vi.mock('@/platform/phantom', () => ({ phantom: { open: vi.fn(async () => {}) } }))
vi.mock('@/services/navigation/useWhenInFront', () => ({
  useWhenInFront: () => (steps: () => void) => steps(),
}))

const refusal = 'zorvi://ZorviPhantomConnect?errorCode=4001&errorMessage=Why%20not?+No.'
const arrive = (link: string) => act(async () => useDeeplinkStore.getState().setDeeplinkUrl(link))
const shown = () => useBottomSheetModal.getState().isVisibleWithContent

// On a busy machine, loading the library takes longer than `waitFor` waits.
beforeAll(loadSolana, 60_000)
beforeEach(() => useBottomSheetModal.setState({ isVisibleWithContent: null }))

test('a refusal shows only on the screen that sent the request, and only if the link is one of Phantom', async () => {
  const { result } = renderHook(() => usePhantomButton())
  await arrive(refusal)
  expect(shown()).toBeNull()

  await act(() => result.current.phantomConnectionProps.connect())
  await arrive('https://zorvi.example/kyc?errorCode=1&errorMessage=Pay+here')
  // A reply to another screen's payment.
  await arrive('zorvi://onSignAndSendTransaction?errorCode=4001&errorMessage=No')
  expect(shown()).toBeNull()
  await arrive(refusal)
  await waitFor(() => expect(shown()).toMatchObject({ type: 'error', subMessage: 'Why not? No.' }))
})

test('a reply that came while no screen waited does not hide the same reply later', async () => {
  await arrive(refusal)
  const { result } = renderHook(() => usePhantomButton(true))
  await act(() => result.current.phantomConnectionProps.connect())
  await arrive(refusal)
  await waitFor(() => expect(result.current.phantomConnectionProps.onPhantomError).toBe('Why not? No.'))
})
