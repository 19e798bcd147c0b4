import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { UserCard } from '@/features/customer/cards/cardModel'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useCardSecrets } from './useCardSecrets'

const backend = vi.hoisted(() => ({ answers: [] as ((body: unknown) => void)[], asked: [] as string[] }))
const shell = vi.hoisted(() => ({ isInFront: true, isDataShownHere: true }))

vi.mock('@/services/api/zorviApi', () => ({
  zorviApi: () => ({
    get: (path: string) => {
      backend.asked.push(path)
      return new Promise(resolve => backend.answers.push(body => resolve({ data: body })))
    },
  }),
}))
vi.mock('@/services/flags/featureFlags', () => ({
  useFeatureFlags: () => ({ isEnabled: () => shell.isDataShownHere }),
}))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ isInFront: () => shell.isInFront }),
}))
vi.mock('@/services/navigation/navigate', () => ({
  // The customer enters the right PIN at once.
  navigate: (_: string, { onCodeSuccess }: { onCodeSuccess: () => void }) => onCodeSuccess(),
}))
vi.mock('./cardDataCipher', () => ({
  decryptApiResponse: async (_: string, text: string) => JSON.parse(text),
}))

const card = (id: string, more: UserCard = {}): UserCard => ({ id, isStaticPasswordSet: true, ...more })
const present = vi.fn()

function showCard(first: UserCard) {
  const sheet = { current: { present } } as never
  return renderHook(({ selected }) => useCardSecrets(selected, sheet), {
    wrapper: queryWrapper(),
    initialProps: { selected: first as UserCard | undefined },
  })
}
const answer = (body: unknown) => act(async () => backend.answers.shift()!(body))
const NUMBER = { card_number: '5555555555554444' }
const sealed = { data: JSON.stringify(NUMBER) }

beforeEach(() => {
  Object.assign(backend, { answers: [], asked: [] })
  Object.assign(shell, { isInFront: true, isDataShownHere: true })
  present.mockReset()
})

test('shows the number of the card it was asked for, until the bank freezes that', async () => {
  const { result, rerender } = showCard(card('a'))
  act(() => result.current.ask())
  expect(result.current.isAsking).toBe(true)
  await answer(sealed)
  expect(result.current).toMatchObject({ data: NUMBER, isAsking: false })

  rerender({ selected: card('a', { status: 'FROZEN' }) })
  expect(result.current.data).toBeUndefined()
  rerender({ selected: card('a') })
  expect(result.current.data).toBeUndefined()
  expect(backend.asked).toEqual(['v1/cards/a/sensitive-data'])
})

test.each<[string, (hook: ReturnType<typeof showCard>) => void]>([
  ['another card was selected', ({ rerender }) => rerender({ selected: card('b') })],
  ['the card was taken away', ({ rerender }) => rerender({ selected: undefined })],
  ['it was hidden', ({ result }) => act(() => result.current.clear())],
  ['the list was left', () => (shell.isInFront = false)],
])('drops an answer that comes after %s', async (_, happen) => {
  for (const isDataShownHere of [true, false]) {
    Object.assign(shell, { isInFront: true, isDataShownHere })
    const hook = showCard(card('a'))
    act(() => hook.result.current.ask())
    happen(hook)
    await answer(isDataShownHere ? sealed : { data: { link: 'https://provider.example/a' } })
    expect(hook.result.current).toMatchObject({ data: undefined, link: undefined, isAsking: false })
    shell.isInFront = true
    hook.rerender({ selected: card('a') })
    expect(hook.result.current).toMatchObject({ data: undefined, link: undefined, isAsking: false })
    hook.unmount()
  }
  expect(present).not.toHaveBeenCalled()
})

test('asks anew after a second PIN: a slow answer was sealed for the session before', async () => {
  const { result, rerender } = showCard(card('a'))
  act(() => result.current.ask())
  rerender({ selected: undefined })
  rerender({ selected: card('a') })
  act(() => result.current.ask())
  expect(backend.asked).toHaveLength(2)
  await answer({ data: 'sealed for another session' })
  expect(result.current.isAsking).toBe(true)
  await answer(sealed)
  expect(result.current.data).toEqual(NUMBER)
})

test("opens the provider's page where the flag is off", async () => {
  shell.isDataShownHere = false
  const { result } = showCard(card('a'))
  act(() => result.current.ask())
  await answer({ data: { link: 'https://provider.example/a' } })
  expect(result.current.link).toBe('https://provider.example/a')
  expect(present).toHaveBeenCalledTimes(1)
})
