import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { askDialog } from '@/platform/dialogs'
import { settings } from '@/platform/settings'
import { googleSignIn } from '.'

vi.mock('@/platform/dialogs', () => ({ askDialog: vi.fn() }))

const type = (email: string) =>
  vi.mocked(askDialog).mockResolvedValueOnce({ button: 'continue', values: { email } })

beforeEach(() => {
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) =>
    Response.json({ ...JSON.parse(body), idToken: 'id', accessToken: 'access' }),
  )
})

afterEach(async () => {
  settings.STAND_INS = true
  await googleSignIn.signOut()
  vi.unstubAllGlobals()
})

it('signs a test account in and out', async () => {
  type('ana')
  type(' ana@example.com ')
  expect(await googleSignIn.signIn()).toEqual({ email: 'ana@example.com', idToken: 'id' })
  expect(await googleSignIn.getTokens()).toEqual({ accessToken: 'access' })
  await googleSignIn.signOut()
  expect(await googleSignIn.isSignedIn()).toBe(false)
  await expect(googleSignIn.getTokens()).rejects.toThrow('Nobody is signed in')
})

it('rejects when the user cancels, and in a build without stand-ins', async () => {
  vi.mocked(askDialog).mockResolvedValueOnce(undefined)
  await expect(googleSignIn.signIn()).rejects.toThrow('cancelled')
  settings.STAND_INS = false
  await expect(googleSignIn.hasPlayServices()).rejects.toThrow('not available')
  await expect(googleSignIn.signIn()).rejects.toThrow('not available')
})
