import { expect, it, vi } from 'vitest'
import { simulateBackground } from '@/platform/appState/index.web'

const authenticateAsync = vi.hoisted(() => vi.fn(async () => ({ success: true })))
vi.mock('expo-local-authentication', () => ({ authenticateAsync }))

// Tests import the browser version by default. This imports the version for phones.
const { biometrics } = await vi.importActual<typeof import('.')>('./index.ts')

it('asks a customer who has left the app when they are back', async () => {
  const answers: boolean[] = []
  await simulateBackground(async () => {
    void biometrics.prompt('Verify Identity').then(isPassed => answers.push(isPassed))
    await new Promise(resolve => setTimeout(resolve))
    expect(authenticateAsync).not.toHaveBeenCalled()
  })
  await vi.waitFor(() => expect(answers).toEqual([true]))
})
