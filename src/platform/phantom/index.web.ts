import { settings } from '@/platform/settings'
import type { Phantom } from './contract'

/** Phantom responds with a link that only the app on a phone can receive. */
export const phantom: Phantom = {
  async open(request) {
    if (!settings.STAND_INS) throw new Error('Phantom can only be connected in the app on your phone')
    const { askTestPhantom } = await import('./testPhantom')
    await askTestPhantom(request)
  },
}

/** Whether the app can receive Phantom's responses. */
export const isPhantomReachable = settings.STAND_INS
