import { expect, it, vi } from 'vitest'
import { whileAway } from '@/platform/appState/index.web'
import { linkHasCome, linkHasOpened, takeRestart } from './restartLink'

const reloadAppAsync = vi.hoisted(() => vi.fn(async () => {}))
const getInitialURL = vi.hoisted(() => vi.fn())
vi.mock('expo', () => ({ reloadAppAsync }))
vi.mock('react-native', () => ({ Platform: { OS: 'android' }, Linking: { getInitialURL } }))

// The phone side: tests would otherwise get the browser's.
const { restartForNewWindow } = await vi.importActual<typeof import('.')>('./index.ts')

it.each([
  ['its own link', async () => 'zorvi://new', 'zorvi://new'],
  ['no link a second time', async () => null, null],
  ['no link where the phone cannot tell', () => Promise.reject(new Error('No activity')), null],
])('restarts for a new window once that is in front, and opens %s', async (_, named, opened) => {
  reloadAppAsync.mockClear()
  getInitialURL.mockImplementation(named)
  linkHasCome('zorvi://old')
  linkHasOpened()

  await whileAway(async () => {
    restartForNewWindow()
    await new Promise(resolve => setTimeout(resolve))
    expect(reloadAppAsync).not.toHaveBeenCalled()
  })
  await vi.waitFor(() => expect(reloadAppAsync).toHaveBeenCalledOnce())
  expect(takeRestart()).toEqual({ link: opened })
})
