import { settings } from '@/platform/settings'
import type { Phantom } from './contract'

/** Phantom answers by a link that only the app on a phone can take. */
export const phantom: Phantom = {
  async open(request) {
    if (!settings.STAND_INS) throw new Error('Phantom can only be connected in the app on your phone')
    const { askTestPhantom } = await import('./testPhantom')
    await askTestPhantom(request)
  },
}

/** Whether Phantom can answer here at all. */
export const isPhantomReachable = settings.STAND_INS
